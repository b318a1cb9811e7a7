/*
 * Checks that a fingerprint tells a changed recipe from the old one, for models and for faces.
 * Both tests build a list whose entries differ in small ways and hand it to AllDiffer, which
 * compares them pair by pair. The last test looks at the real render commands and shows the names
 * of those whose pictures are outdated.
 */
using System.Numerics;
using Studio.Clay;
using Studio.Clay.Figures;

public sealed class ClayTests
{
    /// <summary>Else an old picture would go on standing for a changed model.</summary>
    [Fact]
    public void A_model_that_changes_in_whatever_way_asks_for_a_new_picture()
    {
        var (box, red) = (Forms.Box(Vector3.Zero, new(10, 20, 30), 2), Glaze.Of(0xE04030));
        // The last two models differ in their colour function alone, which changes glaze at y 8 or
        // at y 7, so comparing shapes would not tell them apart.
        Model[] models = [.. new[]
        {
            (box, red), (box.Move(new(0, 0.1f, 0)), red), (box.Scale(1.01f), red), (box.TurnY(0.02f), red), (box, Glaze.Of(0xE04031)),
            (Forms.Box(Vector3.Zero, new(10, 20, 30), 2.5f), red),
        }.Select(part => new Model().Add(part.Item1, part.Item2)), new Model().Add(box, (place, _) => place.Y < 8 ? red : Glaze.Of(0xE04040)), new Model().Add(box, (place, _) => place.Y < 7 ? red : Glaze.Of(0xE04040))];

        AllDiffer(models, model => new Fingerprint().Add(model));
    }

    [Fact]
    public void A_face_that_changes_in_whatever_way_asks_for_new_pictures()
    {
        var fox = Species.Of("1f98a");
        var face = fox.Face;
        Face[] faces =
        [
            face, face with { Shown = (0.5f, 0.66f, 0.3f, 0.21f) }, face with { Square = 0.1f }, face with { Gamma = 0.95f }, face with { Thin = 1 },
            face with { Features = face.Features with { MouthWidth = 27 } }, face with { Snouts = [face.Snouts[0] with { RadiusX = 0.21f }] },
            face with { Puffs = [face.Puffs[0] with { Where = (x, y) => face.Puffs[0].Where(x, y) && y < 0.95f }, .. face.Puffs[1..]] },
            face with { Coat = (x, y, z) => face.Coat(x, y + 0.01f, z) },
        ];

        AllDiffer(faces, changed => (fox with { Face = changed }).AddTo(new()));
    }

    static void AllDiffer<T>(T[] recipes, Func<T, Fingerprint> fingerprint)
    {
        // Each entry also meets itself, and there two fingerprints made separately must match. One
        // of them goes through its text form, so a loss in ToString or Parse shows up too.
        foreach (var (i, one) in recipes.Index())
            foreach (var (j, other) in recipes.Index())
                Assert.True(fingerprint(one).Matches(Fingerprint.Parse(fingerprint(other).ToString())) == (i == j), $"{i} and {j}");
    }

    [Fact]
    public void No_clay_picture_is_older_than_its_recipe() => Assert.Empty(FingerprintList.Outdated(RenderCommand.All()).Select(firing => firing.Name));
}
