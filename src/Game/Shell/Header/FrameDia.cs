namespace Game;

/// <summary>The crystals.</summary>
public sealed class FrameDia : Component
{
    [Wired] Text diaText = null!;
    [Wired] CustomButton plusButton = null!;

    public CustomButton PlusButton => plusButton;

    public void SetDiaText(int dia) => diaText.Value = Math.Min(dia, RulesDefine.TOKEN_MAX_NUM).ToStringThousandSeparator();
}
