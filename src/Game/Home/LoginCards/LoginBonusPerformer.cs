namespace Game;

/// <summary>A card whose motions are the three clips of its template.</summary>
public sealed class LoginBonusPerformer : LoginBonusPerformanceBase
{
    const string InClip = "login_bonus_in";
    const string LoopClip = "login_bonus_loop";
    const string OutClip = "login_bonus_out";

    [Wired] ItemIcon[] itemIcons = null!;
    [Wired] Text[] countTexts = null!;
    [Wired] Node baseObject = null!;
    [Wired] Animator animator = null!;

    public override void Initialize(IReadOnlyList<LoginBonusRewardMaster> rewards)
    {
        foreach (var (icon, count, reward) in itemIcons.Zip(countTexts, rewards))
        {
            icon.SetIconData(reward.RewardObjectId, (ObjectType)reward.RewardObjectType, ImageLoader, isQuantity: false);
            count.Value = $"{reward.RewardQuantity}";
        }
    }

    public override async Task Run(Observable<Unit> moveOnEvent)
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
