namespace Engine;

/// <summary>A widget that places the children of its node itself.</summary>
interface IArranger
{
    void Arrange();
}
