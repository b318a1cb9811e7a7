namespace Engine;

enum PointerPhase { Down, Up, Clicked, Enter, Exit, DragStart, Drag, DragEnd }

/// <summary>A component that hears what the pointer does on its node.</summary>
interface IPointerListener
{
    /// <summary>Whether a drag in that direction is for it; else one above may take it.</summary>
    bool TakesDrag(Vector2 direction);

    void OnPointer(PointerPhase phase, in PointerEvent e);
}
