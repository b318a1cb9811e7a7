namespace Game;

/// <summary>The crystals.</summary>
public sealed class FrameDia : Component
{
    [Wired] Text diaText = null!;
    [Wired] CustomButton plusButton = null!;

    public void SetDiaText(int dia) => diaText.Value = Math.Min(dia, RulesDefine.TOKEN_MAX_NUM).ToStringThousandSeparator();

    public void SetAction(Action action) => plusButton.OnClick(action);

    public void SetActivePlusButton(bool isActive) => plusButton.Node.Visible = isActive;
}
