/*
 * Tells the engine about the desktop machine and program, and passes wishes about the screen saver
 * and quitting on to SDL and the loop.
 */
using System.Reflection;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

sealed class DesktopDevice : IDevice
{
    public string Model => "PC";

    /// <summary>In ASCII, and never the machine's own name, which often holds a person's.</summary>
    public string System { get; } = new([.. RuntimeInformation.OSDescription.Where(char.IsAscii)]);

    /// <summary>
    /// "1.4.0+ab12" becomes "1.4.0"; without the attribute it is empty.
    /// </summary>
    public string Version { get; } =
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "";

    public bool KeepAwake
    {
        get;
        set
        {
            // Calls SDL only on a change.
            if (field == value) return;
            field = value;
            if (value) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    }

    public void Quit() => Loop.Current.Quit();
}
