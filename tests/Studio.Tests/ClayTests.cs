using System.Numerics;
using Studio.Clay;

public sealed class ClayTests
{
    /// <summary>Else an old committed picture would go on standing for a changed model.</summary>
    [Fact]
    public void A_part_that_moves_grows_turns_or_changes_colour_asks_for_a_new_picture()
    {
        var (box, red) = (Forms.Box(Vector3.Zero, new(10, 20, 30), 2), Glaze.Of(0xE04030));
        string[] hashes = [.. new[]
        {
            (box, red), (box.Move(new(0, 1, 0)), red), (box.Scale(1.1f), red), (box.TurnY(0.1f), red), (box, Glaze.Of(0xE04038)),
        }.Select(part => new Fingerprint().Add(new Model().Add(part.Item1, part.Item2)).ToString())];

        Assert.Equal(hashes.Length, hashes.Distinct().Count());
        Assert.Equal(hashes[0], new Fingerprint().Add(new Model().Add(box, red)).ToString());
    }
}
