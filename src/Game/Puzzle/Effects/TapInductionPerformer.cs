namespace Game;

/// <summary>Asks for the tiles on which a skill is to act, until they are chosen. It takes no taps, so the first one counts.</summary>
public sealed class TapInductionPerformer : Component
{
    [Wired] Text requestText = null!;
    [Wired] Image sign = null!;

    public void Run(SkillType type)
    {
        requestText.Value = type == SkillType.Slide ? "すべらせる タイルを タップ！" : "いれかえる タイルを ふたつ タップ！";
        sign.Sprite = SkillLook.SignOf(type);
        Node.Visible = true;
        Node.Alpha = 0;
        Node.Scale = new(0.7f);
        Node.FadeTo(1, 0.15f);
        Node.ScaleTo(1, 0.25f, Ease.OutBack);
        Sequence.On(sign).Then(sign.Node.ScaleTo(1.25f, 0.2f)).Then(sign.Node.ScaleTo(1, 0.25f)).Wait(0.3f).Loop();
    }

    public void EndPerformer()
    {
        if (!Node.Visible) return;
        this.StopTweens();
        sign.StopTweens();
        Sequence.On(this).Then(Node.FadeTo(0, 0.15f)).Done(() => Node.Visible = false);
    }

    protected override void OnCreate() => Node.Visible = false;
}
