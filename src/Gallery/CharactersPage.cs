namespace Gallery;

/// <summary>Every animal of the game, alive and in its everyday clothes.</summary>
public sealed class CharactersPage : Component
{
    const int Columns = 4;

    [Wired] ListView characterList = null!;
    [Wired] Template<CharacterRow> characterRow = null!;

    protected override void OnCreate()
    {
        var characters = DatabaseManager.Instance.CharacterMasterTable.All.Chunk(Columns).ToArray();
        characterList.Source = new Rows<CharacterRow>(characterRow, characters.Length, 240, row => row.Show(characters[row.Index]));
    }
}
