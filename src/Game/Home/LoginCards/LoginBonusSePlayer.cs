namespace Game;

/// <summary>The sounds that a card's clips call on their frames.</summary>
public sealed class LoginBonusSePlayer : Component
{
    public void PlayCardSe() => SoundManager.Instance.PlaySE(SeName.SE_LOGINBONUS_01_CARD);

    public void PlayPellowindSe() => SoundManager.Instance.PlaySE(SeName.SE_LOGINBONUS_02_PELLOWIND);

    public void PlayStampSe() => SoundManager.Instance.PlaySE(SeName.SE_LOGINBONUS_03_STAMP);
}
