namespace Studio.Clay.Figures;

/// <summary>The ten animations with which characters talk, cheer in the puzzle and greet; all face the viewer.</summary>
sealed class StoryMoves : Choreography
{
    public static readonly StoryMoves Shared = new();
    public string Description { get; }

    StoryMoves() : base(0, 1)
    {
        Idle();
        Finish("idle");
        Impatiently();
        Finish("impatiently");
        Dance();
        Finish("dance", raised: true);
        Hurry();
        Finish("hurry");
        Fun();
        Finish("fun");
        Joy();
        Finish("joy", raised: true);
        Sad();
        Finish("sad");
        Surprise();
        Finish("surprise", raised: true);
        Startle();
        Finish("surprise2", raised: true);
        Trick();
        Finish("trick", raised: true);
        Description = Text();
    }

    /// <summary>Both arms lie before the body; raised ones also before the head.</summary>
    void Finish(string name, bool raised = false)
    {
        var where = raised ? "_top" : "";
        Show("arm_l_far", "");
        Show("hand_l_far", "");
        Show($"arm_l{where}", "arm_l");
        Show($"hand_l{where}", "hand_l");
        if (raised)
        {
            Show("arm_r", "");
            Show("arm_r_top", "arm_r");
        }
        Done(name);
    }

    void Breathe(double period)
    {
        Scale("torso", Swing(period, (1, 1), (1.035, 1.02)));
        Turn("tail", Swing(period, -6, 8, 0.3));
    }

    void Idle()
    {
        Length = 4;
        Breathe(2);
        Move("head", Swing(2, (0, 0), (0, 0.9), 0.12));
        Turn("head", (0, 0), (1.3, 0), (1.8, 4), (2.7, 4), (3.3, 0), (Length, 0));
        Turn("hat", (0, 0), (1.3, 0), (1.6, -3), (2, 1), (2.7, 0), (3, 3), (3.5, -1), (Length, 0));
        Turn("arm_r", Swing(2, 27, 32, 0.1));
        Turn("hand_r", Swing(2, -10, -15, 0.2));
        Turn("arm_l", Swing(2, -27, -32, 0.1));
        Turn("hand_l", Swing(2, 10, 15, 0.2));
        Show("eyes", "", (2.2, "eyes_shut"), (2.34, ""), (2.5, "eyes_shut"), (2.62, ""));
    }

    /// <summary>Hands on the hips, a tapping foot.</summary>
    void Impatiently()
    {
        Length = 1.6;
        Breathe(1.6);
        Arm("l", (0, -21, 23));
        Arm("r", (0, 21, 23));
        Turn("leg_r", (0, 0), (0.1, 16), (0.2, 0), (0.4, 0), (0.5, 16), (0.6, 0), (0.8, 0), (0.9, 16), (1, 0), (Length, 0));
        Turn("head", Swing(Length, -4, 4));
        Turn("body", Swing(Length, 1, -1.5));
        Turn("hat", Swing(0.8, -2, 2));
        Show("mouth", "mouth_sad");
    }

    /// <summary>Left, right, and a hop, one paw always up.</summary>
    void Dance()
    {
        Length = 1.6;
        Turn("body", Swing(Length, 9, -9));
        Move("body", Swing(Length / 4, (0, 0), (0, 6), 0.05));
        Scale("body", Swing(Length / 4, (1.04, 0.95), (0.98, 1.04), 0.05));
        Turn("head", Swing(Length, -10, 10, 0.06));
        Turn("hat", Swing(Length / 2, -4, 4));
        Turn("tail", Swing(Length / 2, -16, 18));
        Turn("leg_l", Swing(Length, -14, 4));
        Turn("leg_r", Swing(Length, -4, 14));
        Arm("l", (0, -36, 54), (0.4, -38, 38), (0.8, -25, 23), (1.2, -38, 38), (Length, -36, 54));
        Arm("r", (0, 25, 23), (0.4, 38, 38), (0.8, 36, 54), (1.2, 38, 38), (Length, 25, 23));
        Show("eyes", "eyes_glad");
        Show("mouth", "mouth_laugh");
    }

    /// <summary>Running on the spot with pumping arms.</summary>
    void Hurry()
    {
        Length = 0.4;
        Move("body", Swing(Length / 2, (0, 0), (0, 3.5), 0.03));
        Scale("body", Swing(Length / 2, (1.03, 0.96), (0.98, 1.03), 0.03));
        Turn("body", Swing(Length, 3, -3));
        Turn("head", Swing(Length, -3, 3, 0.05));
        Turn("hat", Swing(Length / 2, -4, 4));
        Turn("tail", Swing(Length / 2, -10, 10));
        Move("leg_l", Swing(Length, (0, 0), (0, 6)));
        Move("leg_r", Swing(Length, (0, 6), (0, 0)));
        Arm("l", (0, -29, 36), (Length / 2, -25, 24), (Length, -29, 36));
        Arm("r", (0, 25, 24), (Length / 2, 29, 36), (Length, 25, 24));
        Show("eyes", "eyes_wide");
        Show("mouth", "mouth_open");
    }

    /// <summary>Clapping before the chest.</summary>
    void Fun()
    {
        Length = 1.2;
        Move("body", Swing(Length / 2, (0, 0), (0, 2.5), 0.05));
        Turn("body", Swing(Length, 3, -3));
        Turn("head", Swing(Length, -6, 6, 0.1));
        Turn("hat", Swing(Length / 2, -3, 3));
        Turn("tail", Swing(Length / 2, -10, 12));
        Paw Clap(double time, int side, double apart) => new(time, side * apart, 33 + (apart - 5) * 0.25);
        foreach (var (name, side) in new[] { ("l", -1), ("r", 1) })
            Arm(name, [.. Enumerable.Range(0, 9).Select(i => Clap(i * Length / 8, side, i % 2 == 0 ? 19 : 5))]);
        Show("eyes", "eyes_glad");
        Show("mouth", "mouth_laugh");
    }

    /// <summary>Jumps with both arms up.</summary>
    void Joy()
    {
        Length = 0.9;
        Key[] jump = [(0, (0, 0)), (0.12, (0, -3)), (0.38, (0, 15), "OutQuad"), (0.64, (0, 0), "InQuad"), (0.72, (0, -2)), (Length, (0, 0))];
        Move("body", jump);
        Move("leg_l", [.. jump.Select(key => key with { Value = (0d, Math.Max(0, (((double, double))key.Value).Item2)) })]);
        Move("leg_r", [.. jump.Select(key => key with { Value = (0d, Math.Max(0, (((double, double))key.Value).Item2)) })]);
        Turn("leg_l", (0, 0), (0.38, -18), (0.64, 0), (Length, 0));
        Turn("leg_r", (0, 0), (0.38, 18), (0.64, 0), (Length, 0));
        Scale("body", (0, (1, 1)), (0.12, (1.05, 0.93)), (0.3, (0.96, 1.06)), (0.62, (1, 1)), (0.72, (1.05, 0.94)), (Length, (1, 1)));
        Scale("floor", (0, (1, 1)), (0.38, (0.72, 0.72), "OutQuad"), (0.64, (1, 1), "InQuad"), (Length, (1, 1)));
        Arm("l", (0, -37, 46), (0.3, -35, 56), (0.7, -38, 48), (Length, -37, 46));
        Arm("r", (0, 37, 46), (0.3, 35, 56), (0.7, 38, 48), (Length, 37, 46));
        Turn("head", (0, 0), (0.2, 4), (0.45, -5), (0.7, 3), (Length, 0));
        Turn("hat", (0, 0), (0.2, -4), (0.45, 5), (0.72, -4), (Length, 0));
        Turn("tail", Swing(Length / 2, -14, 16));
        Show("eyes", "eyes_glad");
        Show("mouth", "mouth_laugh");
    }

    void Sad()
    {
        Length = 3.6;
        Scale("torso", Swing(1.8, (1, 1), (1.02, 1.015)));
        Move("body", Swing(1.8, (0, -1.5), (0, -2.2)));
        Move("head", Swing(1.8, (0, -3), (0, -2.2), 0.2));
        Turn("head", Swing(Length, 5, -3, 0.2));
        Turn("hat", Swing(Length, 3, -2, 0.3));
        Turn("tail", Swing(Length, -22, -16));
        Arm("l", (0, -15, 17), (1.8, -16, 16), (Length, -15, 17));
        Arm("r", (0, 15, 17), (1.8, 16, 16), (Length, 15, 17));
        Show("eyes", "eyes_sad");
        Show("mouth", "mouth_sad");
    }

    /// <summary>Jumps up and stands there with spread arms.</summary>
    void Surprise()
    {
        Length = 1.1;
        Move("body", (0, (0, 0)), (0.1, (0, -3)), (0.24, (0, 11), "OutQuad"), (0.42, (0, 0), "InQuad"), (0.5, (0, -1.5)), (0.62, (0, 0)));
        Scale("body", (0, (1, 1)), (0.1, (1.06, 0.92)), (0.24, (0.95, 1.07)), (0.42, (1, 1)), (0.5, (1.03, 0.96)), (0.62, (1, 1)));
        Arm("l", (0, -24, 22), (0.22, -38, 47, "OutBack"), (Length, -38, 42));
        Arm("r", (0, 24, 22), (0.22, 38, 47, "OutBack"), (Length, 38, 42));
        Turn("hat", (0, 0), (0.24, 8), (0.42, -5), (0.6, 0));
        Turn("tail", (0, 0), (0.24, 24), (0.7, 10));
        Show("eyes", "", (0.1, "eyes_wide"));
        Show("mouth", "", (0.1, "mouth_open"));
    }

    /// <summary>Starts back, paws to the cheeks, and trembles.</summary>
    void Startle()
    {
        Length = 1.4;
        Turn("body", (0, 0), (0.12, -7, "OutQuad"), (0.5, -4), (Length, -3));
        Move("head", (0, (0, 0)), (0.12, (0, 3), "OutQuad"), (0.5, (0, 1)), (0.55, (1.2, 1)), (0.6, (-1.2, 1)), (0.65, (1.2, 1)), (0.7, (-1.2, 1)), (0.75, (1, 1)), (0.8, (-1, 1)), (0.85, (0.6, 1)), (0.9, (0, 1)));
        Arm("l", (0, -24, 22), (0.2, -27, 54, "OutBack"), (Length, -27, 53));
        Arm("r", (0, 24, 22), (0.2, 27, 54, "OutBack"), (Length, 27, 53));
        Turn("hat", (0, 0), (0.14, 6), (0.4, -3), (0.6, 0));
        Turn("tail", (0, 0), (0.14, 20), (0.6, 4));
        Show("eyes", "", (0.08, "eyes_wide"));
        Show("mouth", "", (0.08, "mouth_open"));
    }

    /// <summary>A twirl on one foot, then a bow to the audience.</summary>
    void Trick()
    {
        Length = 2.4;
        // It turns quickly past its edge, where it would be as thin as paper.
        Scale("root", (0, (1, 1)), (0.2, (1.05, 0.93)), (0.29, (0.45, 1)), (0.31, (-0.45, 1)), (0.4, (-1, 1.05)), (0.49, (-0.45, 1.05)), (0.51, (0.45, 1.05)),
            (0.6, (1, 1.05)), (0.69, (0.45, 1.04)), (0.71, (-0.45, 1.04)), (0.8, (-1, 1.03)), (0.89, (-0.45, 1.02)), (0.91, (0.45, 1.02)),
            (1, (1, 1)), (1.1, (1.04, 0.95)), (1.25, (1, 1)), (Length, (1, 1)));
        Arm("l", (0, -25, 23), (0.3, -39, 42), (1, -36, 54), (1.4, -38, 44), (2, -38, 42), (Length, -25, 23));
        Arm("r", (0, 25, 23), (0.3, 39, 42), (1, 36, 54), (1.4, 8, 30), (2, 8, 29), (Length, 25, 23));
        Turn("body", (0, 0), (1.2, 0), (1.5, 8), (1.95, 8), (Length, 0));
        Turn("head", (0, 0), (1.2, 0), (1.5, 8), (1.95, 8), (Length, 0));
        Turn("hat", (0, 0), (0.6, 6), (1.1, -5), (1.4, 2), (Length, 0));
        Turn("tail", Swing(Length / 4, -12, 14));
        Show("eyes", "", (1.1, "eyes_glad"), (2.1, ""));
        Show("mouth", "", (0.9, "mouth_laugh"), (2.1, ""));
    }
}
