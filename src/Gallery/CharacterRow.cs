/*
 * Fills the cells of one row from an array of characters: names at once, figures when their
 * skeleton data arrives, each through its own Live task.
 */
namespace Gallery;

/// <summary>Four animals side by side.</summary>
public sealed class CharacterRow : ListRow
{
    const string Idle = "01_idle";

    [Wired] Node[] cells = null!;
    [Wired] Figure[] figures = null!;
    [Wired] Text[] names = null!;

    CharacterMaster[] shown = [];

    public void Show(CharacterMaster[] characters)
    {
        shown = characters;
        for (var i = 0; i < cells.Length; i++)
        {
            // With 2 characters for 4 cells, cells 2 and 3 turn transparent.
            cells[i].Alpha = i < characters.Length ? 1 : 0;
            figures[i].Data = null;
            if (i >= characters.Length) continue;
            names[i].Value = characters[i].Name ?? "";
            Live(figures[i], characters[i], i).Forget();
        }
    }

    async Task Live(Figure figure, CharacterMaster character, int cell)
    {
        var data = await new SkeletonDataType1(character.CharacterId, SkeletonDataBase.DefaultSkinId).CreateSkeletonDataAsset();
        // During the wait the figure may be destroyed or the row given other characters, so the
        // newest array decides whether the data still belongs here.
        if (!figure.Exists() || cell >= shown.Length || shown[cell] != character) return;
        figure.Data = data;
        figure.Play(Idle);
    }
}
