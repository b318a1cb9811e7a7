namespace Game;

/// <summary>A card that shows the gifts of a login campaign. Its motions are the three clips of its template.</summary>
public sealed class LoginBonusPerformer : Component
{
    const string InClip = "login_bonus_in";
    const string LoopClip = "login_bonus_loop";
    const string OutClip = "login_bonus_out";

    [Wired] ItemIcon[] itemIcons = null!;
    [Wired] Text[] countTexts = null!;
    [Wired] Node baseObject = null!;
    [Wired] Animator animator = null!;

    readonly ImageLoader imageLoader = new();

    /// <summary>Fills the card's slots, today's gift first. Gifts beyond the last slot are not shown.</summary>
    public void Initialize(IReadOnlyList<LoginBonusRewardMaster> rewards)
    {
        foreach (var (icon, count, reward) in itemIcons.Zip(countTexts, rewards))
        {
            icon.SetIconData(reward.RewardObjectId, (ObjectType)reward.RewardObjectType, imageLoader, isQuantity: false);
            count.Value = $"{reward.RewardQuantity}";
        }
    }

    /// <summary>Comes, waits for a tap or the signal, and goes.</summary>
    public async Task Run(Observable<Unit> moveOnEvent)
    {
        baseObject.Visible = true;
        await Wait.For(animator.Play(InClip));
        animator.Play(LoopClip);
        SoundManager.Instance.PlaySE(SeName.SE_LOGINBONUS_04_NEXT);

        var isMoveOn = false;
        using (moveOnEvent.Subscribe(_ => isMoveOn = true)) await Wait.Until(() => isMoveOn || IsPressed);
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        await Wait.For(animator.Play(OutClip));
        baseObject.Visible = false;
    }

    /// <summary>A press that answers a dialog above the card is not meant for it.</summary>
    static bool IsPressed => Input.Pressed && !DialogManager.Instance.IsOpen;
}
