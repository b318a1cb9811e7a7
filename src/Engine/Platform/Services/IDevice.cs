namespace Engine;

public interface IDevice
{
    string Model { get; }
    string System { get; }
    string Version { get; }
    bool KeepAwake { get; set; }
    void Quit();
}
