/*
 * Records ten named animations while the single shared instance is constructed, then keeps the
 * text that comes out in Description. Each pose method first sets Length and then lays down keys
 * for bones and slots through the inherited helpers. Finish follows it, adds the layering of the
 * arms and closes the animation under its name. The order therefore matters: one pose method, its
 * Finish, the next pair, and Text only after the last Done. Leap is the shared step for the jumps
 * in which the feet and the shadow take part.
 */
namespace Studio.Clay.Figures;

/// <summary>The ten animations with which characters talk, cheer in the puzzle and greet; all face the viewer.</summary>
sealed class StoryMoves : Choreography
{
    public static readonly StoryMoves Shared = new();
    public string Description { get; }

    /// <summary>
    /// The constructor is private, so other classes can only use Shared. The string given to Finish
    /// names the animation, not the method: Startle is closed as "surprise2".
    /// </summary>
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

    /// <summary>Upper arms lie behind the body, which covers their round ends; forearms before it, raised ones also before the head.</summary>
    void Finish(string name, bool raised = false)
    {
        // These layers are the same in all ten animations, so they are keyed here, after the pose
        // and before Done.
        Show("arm_r", "");
        Show("arm_r_far", "arm_r");
        Show("hand_l_far", "");
        // The left paw counts as raised once it climbs in front of the face. The highest paw among
        // the unraised animations reaches 36.5 (fun), while each raised one gets to 47 or more.
        Show(raised ? "hand_l_top" : "hand_l", "hand_l");
        Done(name);
    }

    /// <summary>
    /// Call it after Length is set. Periods given to Swing in this class fit into Length a whole
    /// number of times, as 2 into 4 for idle, so that a swing ends where it began.
    /// </summary>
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
        // Arms and hands swing with the breath, but shifted by 0.1 and 0.2, so that the movement
        // seems to run outwards from the chest instead of hitting all joints at once.
        Turn("arm_r", Swing(2, 27, 32, 0.1));
        Turn("hand_r", Swing(2, -10, -15, 0.2));
        Turn("arm_l", Swing(2, -27, -32, 0.1));
        Turn("hand_l", Swing(2, 10, 15, 0.2));
        // Two blinks, 0.14 and 0.12 long, both while the head is held tilted between 1.8 and 2.7.
        Show("eyes", "", (2.2, "eyes_shut"), (2.34, ""), (2.5, "eyes_shut"), (2.62, ""));
    }

    /// <summary>Hands on the hips, a tapping foot.</summary>
    void Impatiently()
    {
        Length = 1.6;
        Breathe(1.6);
        // A single key holds the paw in place while the body sways.
        Arm("l", (0, -21, 23));
        Arm("r", (0, 21, 23));
        // Three taps, 0.4 apart and 0.2 long, then the foot rests from 1 to the end.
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
        // Four hops of 0.4 for each full sway of the body.
        Move("body", Swing(Length / 4, (0, 0), (0, 6), 0.05));
        Scale("body", Swing(Length / 4, (1.04, 0.95), (0.98, 1.04), 0.05));
        Turn("head", Swing(Length, -10, 10, 0.06));
        Turn("hat", Swing(Length / 2, -4, 4));
        Turn("tail", Swing(Length / 2, -16, 18));
        Turn("leg_l", Swing(Length, -14, 4));
        Turn("leg_r", Swing(Length, -4, 14));
        // The paws trade places after half the length: the left is at 54 when the right is at 23,
        // and at 0.8 it is the reverse. The last key repeats the first.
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
        // The two legs have the same swing with its ends exchanged, so one foot is up when the
        // other is down. The body bobs at half that period, once for each step.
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
        // Wider paws are also held higher: 19 apart gives 33 + 14 * 0.25 = 36.5, and 5 apart gives
        // 33.
        Paw Clap(double time, int side, double apart) => new(time, side * apart, 33 + (apart - 5) * 0.25);
        // Nine keys 0.15 apart make four claps, at the odd indices. Index 8 is even like index 0,
        // so the end matches the start.
        foreach (var (name, side) in new[] { ("l", -1), ("r", 1) })
            Arm(name, [.. Enumerable.Range(0, 9).Select(i => Clap(i * Length / 8, side, i % 2 == 0 ? 19 : 5))]);
        Show("eyes", "eyes_glad");
        Show("mouth", "mouth_laugh");
    }

    /// <summary>Jumps with both arms up.</summary>
    void Joy()
    {
        Length = 0.9;
        // Crouch, rise, fall, dip and rest. The rise slows towards the top and the fall gathers
        // speed, as a real jump does.
        Leap((0, 0, null), (0.12, -3, null), (0.38, 15, "OutQuad"), (0.64, 0, "InQuad"), (0.72, -2, null), (Length, 0, null));
        Turn("leg_l", (0, 0), (0.38, -18), (0.64, 0), (Length, 0));
        Turn("leg_r", (0, 0), (0.38, 18), (0.64, 0), (Length, 0));
        Scale("body", (0, (1, 1)), (0.12, (1.05, 0.93)), (0.3, (0.96, 1.06)), (0.62, (1, 1)), (0.72, (1.05, 0.94)), (Length, (1, 1)));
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
        // Body and head sink below their rest places and stay there; neither comes back to 0
        // during this animation.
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
        // This moves the body alone, without Leap, so legs and floor get no keys. The body is at
        // rest from 0.62, while the arms stay spread to the end and do not return to their first
        // pose.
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
        // From 0.55 the head shakes from side to side every 0.05, and the width dies away from 1.2
        // to 0 at 0.9.
        Move("head", (0, (0, 0)), (0.12, (0, 3), "OutQuad"), (0.5, (0, 1)), (0.55, (1.2, 1)), (0.6, (-1.2, 1)), (0.65, (1.2, 1)), (0.7, (-1.2, 1)), (0.75, (1, 1)), (0.8, (-1, 1)), (0.85, (0.6, 1)), (0.9, (0, 1)));
        Arm("l", (0, -24, 22), (0.2, -27, 54, "OutBack"), (Length, -27, 53));
        Arm("r", (0, 24, 22), (0.2, 27, 54, "OutBack"), (Length, 27, 53));
        Turn("hat", (0, 0), (0.14, 6), (0.4, -3), (0.6, 0));
        Turn("tail", (0, 0), (0.14, 20), (0.6, 4));
        Show("eyes", "", (0.08, "eyes_wide"));
        Show("mouth", "", (0.08, "mouth_open"));
    }

    /// <summary>Two merry hops, the heels to one side and the other, then a bow to the audience.</summary>
    void Trick()
    {
        Length = 2.4;
        Leap((0, 0, null), (0.12, -3, null), (0.34, 15, "OutQuad"), (0.56, 0, "InQuad"), (0.64, -3, null), (0.86, 15, "OutQuad"), (1.08, 0, "InQuad"), (1.16, -2.5, null), (1.3, 0, null));
        Scale("body", (0, (1, 1)), (0.12, (1.06, 0.92)), (0.3, (0.96, 1.06)), (0.56, (1, 1)), (0.64, (1.06, 0.92)), (0.82, (0.96, 1.06)), (1.08, (1, 1)), (1.16, (1.05, 0.94)), (1.3, (1, 1)));
        Turn("body", (0, 0), (0.12, 0), (0.34, -9), (0.6, 0), (0.86, 7), (1.12, 0), (1.3, 0), (1.55, -8), (1.95, -8), (Length, 0));
        // Both legs turn the same way, to -30 at the top of the first hop and 30 at the top of the
        // second.
        foreach (var leg in (string[])["leg_l", "leg_r"]) Turn(leg, (0, 0), (0.12, 0), (0.34, -30, "OutQuad"), (0.56, 0), (0.64, 0), (0.86, 30, "OutQuad"), (1.08, 0));
        // For the bow the left paw comes in to the chest, at -8, while the right one stays out at
        // 38. The body leans over during the same time, 1.55 to 1.95.
        Arm("l", (0, -25, 23), (0.3, -35, 56), (0.6, -38, 46), (0.82, -35, 56), (1.14, -38, 44), (1.45, -8, 30), (2, -8, 29), (Length, -25, 23));
        Arm("r", (0, 25, 23), (0.3, 35, 56), (0.6, 38, 46), (0.82, 35, 56), (1.14, 38, 44), (2, 38, 42), (Length, 25, 23));
        Turn("head", (0, 0), (0.34, -4), (0.86, 2), (1.3, 0), (1.55, -8), (1.95, -8), (Length, 0));
        Turn("hat", (0, 0), (0.2, -4), (0.42, 5), (0.62, -4), (0.94, 5), (1.16, -4), (1.4, 2), (Length, 0));
        Turn("tail", Swing(Length / 4, -12, 14));
        Show("eyes", "", (0.2, "eyes_glad"), (2.1, ""));
        Show("mouth", "", (0.2, "mouth_laugh"), (2.1, ""));
    }

    /// <summary>Body and feet leave the floor together, and the shadow shrinks below them.</summary>
    void Leap(params (double Time, double High, string? Ease)[] path)
    {
        // Turns the one list of heights into keys for each bone, with the same times and eases, so
        // that body, feet and shadow cannot drift apart.
        Key[] By(Func<double, (double, double)> height) => [.. path.Select(step => new Key(step.Time, height(step.High), step.Ease))];
        Move("body", By(high => (0, high)));
        // Negative heights are crouches: the body sinks, but the feet must stay on the floor.
        Move("leg_l", By(high => (0, Math.Max(0, high))));
        Move("leg_r", By(high => (0, Math.Max(0, high))));
        // At a height of 15 the shadow has 1 - 15 / 54, about 0.72, of its size; in a crouch it
        // keeps its full size.
        Scale("floor", By(high => (1 - Math.Max(0, high) / 54, 1 - Math.Max(0, high) / 54)));
    }
}
