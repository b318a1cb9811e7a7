/*
 * Picks the partner's clothes and the animation that suits the moment. Initialize loads the
 * animation names and the figure; while there is no figure, Play and PlayIdle do nothing. Play
 * notes in flags what is running, and OnUpdate reads them to replace a finished single animation
 * with fever or idle.
 */
namespace Game;

/// <summary>What the partner does beside the board.</summary>
public enum PartnerAction
{
    Idle,
    Fun,
    Skill,
    Gimmick,
    Fever
}

/// <summary>Who helps in a play, and in which clothes.</summary>
public readonly record struct PuzzlePartnerData(int CharacterId, long CostumeId)
{
    /// <summary>The character in the clothes that belong to it.</summary>
    public static PuzzlePartnerData Of(int characterId)
    {
        var isKnown = DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId(characterId, out var character);
        // A character missing from the table gets the default skin.
        return new(characterId, isKnown ? character!.CostumeId : SkeletonDataBase.DefaultSkinId);
    }
}

/// <summary>The partner beside the board: breathes, cheers, hurries.</summary>
public sealed class PuzzlePartner : Component
{
    static readonly Vector2 LargeScale = new(2.4f), LargePlace = new(-248, -640);

    [Wired] Figure figure = null!;

    PuzzleModelAnimationMaster animations = new();
    /// <summary>
    /// isIdle and isLoop keep OnUpdate from ending what is running; isFever remembers what to
    /// return to.
    /// </summary>
    bool isLessTime, isIdle, isLoop, isFever;

    /// <summary>Without a figure the play runs all the same.</summary>
    public async Task Initialize(PuzzlePartnerData partner)
    {
        // A failed load is logged and the play goes on, but once Gone is cancelled the exception
        // passes through to the caller.
        try
        {
            animations = DatabaseManager.Instance.PuzzleModelAnimationMasterTable.FindOrDefaultByCharacterId(partner.CharacterId);
            figure.Data = await new SkeletonDataType2(partner.CharacterId, partner.CostumeId).CreateSkeletonDataAsset();
            PlayIdle();
        }
        catch (Exception e) when (!Gone.IsCancellationRequested)
        {
            Log.Warning($"The partner {partner.CharacterId} has no figure: {e.Message}");
        }
    }

    /// <summary>Stands small in the corner, where a queue needs the place, or large beside the skill.</summary>
    public void StepBack(bool isSmall) => (figure.Node.Scale, figure.Node.Position) = isSmall ? (new(1.15f), new(-312, -650)) : (LargeScale, LargePlace);

    /// <summary>Comes forward to cheer.</summary>
    public void StepForward()
    {
        figure.Node.ScaleTo(LargeScale, 0.35f, Ease.OutBack);
        figure.Node.MoveTo(LargePlace, 0.35f);
    }

    public void Play(PartnerAction action, bool isLoop = false)
    {
        if (figure.Data is null) return;
        // Other actions leave isFever alone, so a Skill shown during fever leads back to fever and
        // not to idle.
        if (action is PartnerAction.Fever or PartnerAction.Idle) isFever = action == PartnerAction.Fever;
        if (action == PartnerAction.Idle)
        {
            PlayIdle();
            return;
        }
        (isIdle, this.isLoop) = (false, isLoop || action == PartnerAction.Fever);
        // An action without an animation name plays the empty name instead of passing null.
        figure.Play(action switch
        {
            PartnerAction.Fun => animations.LimitedTimeMaxAnimation,
            PartnerAction.Skill => animations.PlaySkillAnimation,
            PartnerAction.Gimmick => animations.SurpriseAnimation,
            _ => animations.ComboFeverAnimation
        } ?? "", this.isLoop);
    }

    public void SetHurry(bool isLessTime)
    {
        // Kept even while something else plays; the next PlayIdle then picks the hurry or the stay
        // animation.
        this.isLessTime = isLessTime;
        if (isIdle) PlayIdle();
    }

    public void Pause(bool isPause) => figure.Speed = isPause ? 0 : 1;

    protected override void OnUpdate(float dt)
    {
        // Only a single animation that has run out gets here; loops and idle go on until another
        // call replaces them.
        if (figure.Data is not null && !isIdle && !isLoop && figure.IsFinished) Play(isFever ? PartnerAction.Fever : PartnerAction.Idle);
    }

    void PlayIdle()
    {
        if (figure.Data is null) return;
        isIdle = true;
        figure.Play((isLessTime ? animations.HurryAnimation : animations.StayAnimation) ?? "");
    }
}
