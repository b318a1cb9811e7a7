namespace Game;

/// <summary>The partner leaps across the board and calls the skill.</summary>
public sealed class SkillCallPerformer : Component
{
    const float Call = 0.6f, Leave = 0.16f;

    [Wired] Image band = null!;
    [Wired] Node actor = null!;
    [Wired] PuzzlePartner partner = null!;
    [Wired] Node words = null!;
    [Wired] Image sign = null!;
    [Wired] Text nameText = null!;
    [Wired] Particles streaks = null!;

    public Task Initialize(PuzzlePartnerData data) => partner.Initialize(data);

    /// <summary>Ends when the skill may act; the call leaves by itself.</summary>
    public async Task Run(SkillData skill)
    {
        Node.Visible = true;
        Node.Alpha = 1;
        band.Tint = SkillLook.ColorOf(skill.Type);
        sign.Sprite = SkillLook.SignOf(skill.Type);
        nameText.Value = skill.SkillMaster.SkillName ?? "";
        band.Node.Scale = new(1, 0.1f);
        (actor.Position, words.Position, sign.Node.Scale, sign.Node.Rotation) = (new(-560, 0), new(620, 0), default, -60);
        partner.Play(PartnerAction.Fun, isLoop: true);
        streaks.Play();
        await Wait.For(Sequence.On(this)
            .At(0, band.Node.ScaleTo(new Vector2(1, 1), 0.14f, Ease.OutBack))
            .At(0.02f, actor.MoveXTo(0, 0.22f, Ease.OutBack)).At(0.04f, words.MoveXTo(0, 0.2f, Ease.OutCubic))
            .At(0.14f, sign.ScaleTo(1, 0.24f, Ease.OutBack)).At(0.14f, sign.Node.TurnTo(0, 0.24f, Ease.OutBack))
            .At(Call, () => { }));
        Sequence.On(this)
            .At(0, actor.MoveXTo(620, Leave, Ease.InQuad)).At(0, words.MoveXTo(760, Leave, Ease.InQuad))
            .At(0, Node.FadeTo(0, Leave, Ease.InQuad))
            .Done(() => Node.Visible = false);
    }

    protected override void OnCreate() => Node.Visible = false;
}
