namespace Game;

/// <summary>The mirror ball comes down, beams of light sweep over the kitchen, and notes rise.</summary>
public sealed class ComboFeverPerformer : Component
{
    const float Hanging = 490, Away = 900;

    [Wired] Node mirrorBall = null!;
    [Wired] Node[] beams = [];
    [Wired] Particles[] mirrorBallGlitter = [];

    readonly List<Tween> dances = [];

    public void Show(bool isActive)
    {
        foreach (var dance in dances) dance.Stop();
        dances.Clear();
        if (isActive) Appear();
        else Disappear();
    }

    protected override void OnCreate() => Node.Visible = false;

    void Appear()
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_FEVER, isPlayOneShot: false, channel: SoundManager.SUB1_SE_CHANNEL);
        Node.Visible = true;
        Node.Alpha = 1;
        mirrorBall.Position = mirrorBall.Position with { Y = Away };
        mirrorBall.MoveYTo(Hanging, 0.7f, Ease.OutBack);
        dances.Add(mirrorBall.ScaleTo(1.04f, 0.25f, Ease.InOutSine).LoopBack());
        for (var i = 0; i < beams.Length; i++)
        {
            beams[i].Alpha = 0;
            beams[i].FadeTo(0.5f, 0.6f);
            float swing = (i % 2 == 0 ? -1 : 1) * (46 - 12 * i);
            beams[i].Rotation = swing;
            dances.Add(beams[i].TurnTo(-swing, 1.1f + 0.17f * i, Ease.InOutSine).LoopBack());
        }
        foreach (var grains in mirrorBallGlitter) grains.Play();
    }

    void Disappear()
    {
        foreach (var grains in mirrorBallGlitter) grains.Stop();
        mirrorBall.MoveYTo(Away, 0.5f, Ease.InBack);
        Sequence.On(this).Then(Node.FadeTo(0, 0.6f)).Done(() => Node.Visible = false);
    }
}
