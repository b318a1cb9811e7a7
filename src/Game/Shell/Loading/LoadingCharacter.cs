namespace Game;

/// <summary>A character of the cast that moves inside a canvas: in stories, beside the puzzle, on loading covers.</summary>
public sealed class LoadingCharacter : Component
{
    [Wired] Figure figure = null!;

    public static LoadingCharacter Create(Node parent) =>
        Resources.Template<LoadingCharacter>("Loader/Prefabs/LoadingCharacter")!.Copy(parent);

    /// <summary>Skin 0 is what the character usually wears.</summary>
    public async Task Initialize(int characterId, long skinId = 0)
    {
        var character = DatabaseManager.Instance.CharacterMasterTable.FindByCharacterId(characterId);
        var skin = new SkeletonDataType2(character.CharacterId, skinId == 0 ? character.CostumeId : skinId);
        figure.Data = await Wait.For(skin.CreateSkeletonDataAsset());
    }

    /// <summary>Figures are drawn looking to the left; an unknown animation changes nothing.</summary>
    public void SetAnimation(string animationName, bool isRight = true, bool isLoop = true)
    {
        if (figure.Play(animationName, isLoop) && isRight) figure.Flip = true;
    }

    public bool IsCompleteAnimation() => figure.IsFinished;

    public void Pause(bool isPause) => figure.Speed = isPause ? 0 : 1;

    public void SetActive(bool isActive) => Node.Visible = isActive;
}
