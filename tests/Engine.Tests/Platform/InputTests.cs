/*
 * Posts raw events to the loop's input, runs a frame and reads what Input shows for it, then
 * checks how a window's composition range is turned into text positions. Events gather until the
 * next frame, so several posted together are seen as one state.
 */
namespace Engine.Tests;

public sealed class InputTests : LoopTest
{
    [Fact]
    public void Edges_hold_for_one_frame_also_of_a_tap_within_one()
    {
        Post(InputKind.Down, 10);
        Post(InputKind.Up, 12);
        Run(0.1f);
        // Down and up fell into the same frame: both edges show, Held is already false, and the
        // position is that of the later event.
        Assert.Equal((true, false, true, 12f), (Input.Pressed, Input.Held, Input.Released, Input.Position.X));
        Assert.Equal([new Touch(new(12, 0), TouchPhase.Up)], Input.Touches);
        Run(0.1f);
        Assert.Equal((false, false, false), (Input.Pressed, Input.Held, Input.Released));
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void Two_fingers_have_their_own_phases()
    {
        Post(InputKind.Down, 1);
        Post(InputKind.SecondDown, -1);
        Run(0.1f);
        Post(InputKind.SecondMove, -5);
        Run(0.1f);
        // The first finger had no event in the second frame and so rests, while the other moved.
        Assert.Equal([new Touch(new(1, 0), TouchPhase.Rest), new Touch(new(-5, 0), TouchPhase.Move)], Input.Touches);
    }

    [Fact]
    public void Escape_is_the_back_key_unless_a_field_is_edited()
    {
        Loop.Input.Post(new(InputKind.KeyDown, Text: "Escape"));
        Run(0.1f);
        Assert.True(Input.Back);
        new Node("field").Add<TextField>().Focus();
        Loop.Input.Post(new(InputKind.KeyDown, Text: "Escape"));
        Run(0.1f);
        Assert.False(Input.Back);
    }

    /// <summary>Windows count letters, texts count characters, of which 𠮷 takes two.</summary>
    [Theory]
    [InlineData("春が来た私の", 4, 2, "私の")]
    [InlineData("𠮷野家の𩸽", 1, 3, "野家の")]
    [InlineData("𠮷野家の𩸽", 4, 1, "𩸽")]
    [InlineData("ねこ", 1, -1, "")]
    [InlineData("ねこ", 1, 9, "こ")]
    public void The_part_of_a_composition_that_is_converted_is_found(string composed, int start, int length, string expected)
    {
        // In the second row the first letter takes two characters, so start 1 and length 3 become
        // 2..5. A length of -1 gives an empty part, and 9 is cut off at the end of the text.
        var (from, to) = WindowInput.Chosen(composed, start, length)!.Value;
        Assert.Equal(expected, composed[from..to]);
    }

    void Post(InputKind kind, float x) => Loop.Input.Post(new(kind, new(x, 0)));
}
