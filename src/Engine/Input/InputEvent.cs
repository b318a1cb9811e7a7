namespace Engine;

enum InputKind { Down, Move, Up, Cancel, SecondDown, SecondMove, SecondUp, Wheel, KeyDown, KeyUp, Text, Composition }

/// <param name="Kind">Cancel is an Up that does not click.</param>
/// <param name="Position">Canvas units from the canvas centre.</param>
/// <param name="Amount">Notches of the wheel.</param>
/// <param name="Text">The key's name ("Escape", "Enter", "Backspace", "Left", "F1", "A", with "Ctrl+" or "Shift+" before it), or what was typed.</param>
/// <param name="Chosen">The part of a composition that is being converted, or where its caret stands; null: at its end.</param>
readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, float Amount = 0, string Text = "", (int From, int To)? Chosen = null);
