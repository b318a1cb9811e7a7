/*
 * Describes the restaurant floor's animations by keys on bones and by which piece each slot shows,
 * and keeps the result as one text. The constructor calls one method per animation and closes each
 * with Done under its number and name; Text comes after the last. Within an animation Length is
 * set first, because many keys and swings are reckoned from it. The piece names must match those
 * that FigureSheet adds for the floor, and FigureSheet in turn takes its pivots from the bones of
 * the shared instance.
 */
namespace Studio.Clay.Figures;

/// <summary>The thirteen animations of the restaurant floor. "Front" looks to the lower left, "back" away to the upper left.</summary>
sealed class FloorMoves : Choreography
{
    /// <summary>Canvas units for a figure unit, so that figures match the furniture.</summary>
    const double OnFloor = Rooms.FloorView.Scale;

    /// <summary>The shared description; made once.</summary>
    public static readonly FloorMoves Shared = new();
    public string Description { get; }

    FloorMoves() : base(FigureSheet.Front, OnFloor)
    {
        Idle();
        Done("01_idle");
        foreach (var (back, end) in new[] { (false, "front"), (true, "back") })
        {
            // Front takes the even number and back the odd one after it: cooking is 08 and 09,
            // eating 12 and 13. From ten on the leading zero is dropped.
            var number = back ? 1 : 0;
            Walk(back);
            Done($"0{2 + number}_walk_{end}");
            Serve(back);
            Done($"0{4 + number}_serving_{end}");
            Wait(back);
            Done($"0{6 + number}_sit_{end}");
            Cook(back);
            Done($"0{8 + number}_cooking_{end}");
            Take(back);
            Done($"{10 + number}_carry_{end}");
            Eat(back);
            Done($"{12 + number}_eat_{end}");
        }
        Description = Text();
    }

    /// <summary>Two breaths, a look aside, a blink.</summary>
    void Idle()
    {
        Length = 4;
        // A period of 2 s fits twice into the length of 4, so the loop closes without a jump. The
        // same holds for the other swings here.
        Scale("torso", Swing(2, (1, 1), (1.035, 1.02)));
        Move("body", Swing(2, (0, 0), (0, 0.5)));
        // Tracks written key by key end on their first value for the same reason.
        Turn("body", (0, 0), (1.2, 0), (1.8, -1.8), (2.9, -1.8), (3.6, 0), (Length, 0));
        Move("head", Swing(2, (0, 0), (0, 0.9), 0.12));
        Turn("head", (0, 0), (1.3, 0), (1.9, 5), (2.9, 5), (3.5, 0), (Length, 0));
        Turn("hat", (0, 0), (1.3, 0), (1.65, -3), (2.1, 2), (2.4, 0), (2.9, 0), (3.2, 3), (3.65, -1.5), (Length, 0));
        // Each swing's last number delays it. The hands lag 0.1 s behind the arms and the tail
        // comes later still, so the motion runs outwards.
        Turn("arm_r", Swing(2, 29, 33, 0.1));
        Turn("hand_r", Swing(2, -14, -18, 0.2));
        Turn("arm_l", Swing(2, -41, -45, 0.1));
        Turn("hand_l", Swing(2, 12, 16, 0.2));
        Turn("tail", Swing(2, -5, 7, 0.35));
        Show("eyes", "", (2.3, "eyes_shut"), (2.42, ""), (2.6, "eyes_shut"), (2.7, ""));
    }

    /// <summary>A foot stands for 0.15 s and goes back by twice the stride meanwhile: at the game's pace it hardly slides.</summary>
    void Legs(bool back, double stride, double lift)
    {
        // Walk and Serve call this before anything else, since their swings and Bounce divide this
        // length.
        Length = 0.44;
        var near = back ? "leg_l" : "leg_r";
        foreach (var leg in (string[])["leg_l", "leg_r"])
        {
            // The far leg runs half a cycle, 0.22 s, behind the near one and kicks back further.
            // The middle draws both feet towards the centre line.
            double kick = leg == near ? 1.2 : 1.75, middle = leg == "leg_l" ? 3.9 : -3.9, later = leg == near ? 0 : Length / 2;
            (double Time, double Ahead, double High, string? Ease)[] path =
            [
                (0, stride, 0, null), (0.075, 0, 0, "Linear"), (0.15, -stride, 0, "Linear"),
                (0.23, -stride * kick, lift * 0.3, null), (0.35, stride * 0.1, lift * 0.7, null), (Length, stride, 0, null),
            ];
            // Ahead becomes a slanting path: left and down from the front, left and up from
            // behind. For leg_r in the front walk, stride 11 starts at (-11.82, -1.87) and the
            // standing foot ends at (4.02, 4.73).
            Move(leg, Cycle(later, path.Select(step => new Key(step.Time, (middle - step.Ahead * 0.72, (back ? 0.3 : -0.3) * step.Ahead + step.High + Math.Abs(step.Ahead) * 0.13), step.Ease))));
            // The leg tilts against its path, and more while lifted behind. In the walk the near
            // leg goes from -15.4 degrees at the start to about 25.7 at 0.23 s.
            Turn(leg, Cycle(later, path.Select(step => new Key(step.Time, -step.Ahead * 1.4 + (step.Ahead < 0 ? step.High * 4 : 0), step.Ease))));
        }
    }

    /// <summary>The body sinks and widens over a standing foot, rises and stretches between two steps.</summary>
    void Bounce(double low, double high, double squash)
    {
        // Two steps make one cycle, hence half the length. The delay of 0.07 s puts the lowest
        // point near the middle of a foot's 0.15 s on the ground.
        Move("body", Swing(Length / 2, (0, low), (0, high), 0.07));
        // Width and height change in opposite senses to keep the bulk: a squash of 0.03 gives 1.03
        // by 0.97 when low and 0.982 by 1.024 when high.
        Scale("body", Swing(Length / 2, (1 + squash, 1 - squash), (1 - squash * 0.6, 1 + squash * 0.8), 0.06));
        // The shadow piece sits on the floor bone, so it shrinks as the body rises.
        Scale("floor", Swing(Length / 2, (1, 1), (0.9, 0.9), 0.07));
    }

    void Walk(bool back)
    {
        Legs(back, 11, 6);
        Bounce(0.5, 4.5, 0.03);
        var later = back ? Length / 2 : 0; // arms swing against the legs
        Turn("body", Swing(Length, 6, 2, 0.07));
        Turn("head", Swing(Length, -5, -1, 0.12));
        Move("head", Swing(Length / 2, (0, 0.6), (0, -0.6), 0.1));
        Turn("hat", Swing(Length / 2, -1.5, 2.5, 0.02));
        Turn("tail", Swing(Length / 2, -10, 6, 0.1));
        // The two arms swing in opposite senses with the same delay, and each hand trails its arm
        // by 0.03 s.
        Turn("arm_r", Swing(Length, 46, -14, later));
        Turn("hand_r", Swing(Length, -14, -44, later + 0.03));
        Turn("arm_l", Swing(Length, -52, -8, later));
        Turn("hand_l", Swing(Length, -22, 12, later + 0.03));
        if (back) FromBehind(near: true);
    }

    /// <summary>Where the paws hold a dish.</summary>
    static ((double X, double Y) Left, (double X, double Y) Right) Hold(bool back) => back ? ((-33, 26), (0, 30)) : ((-31, 23), (2, 19));

    /// <summary>The feet patter, the dish floats: it gives way to half of the bouncing.</summary>
    void Serve(bool back)
    {
        // Must come first, as it sets the length that the floating below uses.
        Legs(back, 8, 4.5);
        Bounce(-0.6, 1.8, 0.015);
        var (left, right) = Hold(back);
        // Same period and delay as the bounce but the other way: -0.6 to 1.8 for the body and 0.5
        // to -1.1 here add up to only -0.1 to 0.7.
        var floating = Swing(Length / 2, 0.5, -1.1, 0.07);
        Move(back ? "Cuisine_back" : "Cuisine_front", [.. floating.Select(key => new Key(key.Time, (0d, (double)key.Value)))]);
        Arm("l", [.. floating.Select(key => new Paw(key.Time, left.X, left.Y + (double)key.Value))]);
        // Both paws take the dish's own keys, so they neither slip nor lag on it.
        Arm("r", [.. floating.Select(key => new Paw(key.Time, right.X, right.Y + (double)key.Value))]);
        Turn("head", Swing(Length, -3, 0, 0.12));
        Turn("hat", Swing(Length / 2, -1, 1.5, 0.02));
        Turn("tail", Swing(Length / 2, -6, 3, 0.1));
        if (back) FromBehind();
        else FarHandBefore();
        Show(back ? "tray_far" : "tray", back ? "tray_b" : "tray");
    }

    void Sit(bool back)
    {
        // Matches the lift that FigureSheet.Laps gives to the pivots of the seated legs.
        Move("body", (0, (0, 13.2)));
        Show("shadow", "");
        Show("leg_l", "");
        Show("leg_r", "");
        // The lap pieces are rendered from the front only, so there are none to show from behind.
        if (back) return;
        Show("lap_l", "lap_l");
        Show("lap_r", "lap_r");
    }

    /// <summary>Waiting for the dish, with dangling feet.</summary>
    void Wait(bool back)
    {
        Length = 3.2;
        // The periods 1.6 and 0.8 go twice and four times into 3.2, so breathing, tail and feet
        // all end where they began.
        Scale("torso", Swing(1.6, (1, 1), (1.03, 1.02)));
        Move("head", Swing(1.6, (0, 0), (0, 0.9), 0.12));
        Turn("head", Swing(Length, -5, 6, 0.2));
        Turn("body", Swing(Length, 2, -2));
        Turn("hat", Swing(Length, 2, -2));
        Turn("tail", Swing(1.6, -6, 8, 0.3));
        if (back)
        {
            Turn("arm_r", 30);
            Turn("hand_r", -30);
            Turn("arm_l", -35);
            Turn("hand_l", -15);
            FromBehind(near: true);
        }
        else
        {
            // The feet dangle in opposite phase: one is at -11 while the other is at 7.
            Turn("lap_l", Swing(0.8, -11, 7));
            Turn("lap_r", Swing(0.8, 7, -11));
            Arm("l", (0, -23, 20));
            Arm("r", (0, 8, 17));
            Show("eyes", "", (1.5, "eyes_shut"), (1.62, ""));
            FarHandBefore();
        }
        // FromBehind fills the same leg slots that Sit sets, so Sit has to follow it.
        Sit(back);
    }

    /// <summary>Shake, shake, toss, catch, be glad.</summary>
    void Cook(bool back)
    {
        Length = 1.6;
        // Offsets from a resting place, shared by the pan and the paw that holds it. They begin
        // and end at zero so that the loop closes.
        Paw[] path =
        [
            (0, 0, 0), (0.14, -6, -2), (0.28, 2, 0.5), (0.42, -6, -2), (0.6, 3, -5), (0.74, -3, 7, "OutQuad"),
            (0.95, -1, 2), (1.12, -1, 0), (1.2, -1, -3.5, "OutQuad"), (1.45, 0, 0),
        ];
        (double X, double Y) pan = back ? (-14, 9) : (0, 0), grip = back ? (-23, 44) : (4.5, 36);
        var peak = back ? (-16d, 44d) : (-14d, 30d); // tossed beside the face, where it can be seen
        Scale("pan", 1);
        Move("pan", [.. path.Select(paw => new Key(paw.Time, (pan.X + paw.X, pan.Y + paw.Y), paw.Ease))]);
        Turn("pan", (0, 0), (0.42, 0), (0.6, 8), (0.74, -12, "OutQuad"), (1, 0), (Length, 0));
        // Adds the same offsets to the grip as to the pan, which keeps the paw on the handle: at
        // 0.14 s the front paw is at (-1.5, 34).
        Arm(back ? "l" : "r", [.. path.Select(paw => paw with { X = grip.X + paw.X, Y = grip.Y + paw.Y })]);
        // Rests until 0.62 s, just after the pan's dip at 0.6, and is back at 1.16, before the pan
        // gives way at 1.2.
        Move("food", (0, (0, 0)), (0.62, (0, 0)), (0.9, peak, "OutQuad"), (1.16, (0, 0), "InQuad"), (Length, (0, 0)));
        // One whole turn, finished just before landing. Staying at -360 looks the same as 0, so
        // the restart is not seen.
        Turn("food", (0, 0), (0.64, 0), (1.14, -360, "Linear"), (Length, -360));
        // Flattens at 1.2 s, right after the landing, and springs back; these times hang on the
        // flight above.
        Scale("food", (0, (1, 1)), (1.15, (1, 1)), (1.2, (1.2, 0.75), "OutQuad"), (1.34, (0.96, 1.06)), (Length, (1, 1)));
        // Crouches at 0.6 s before the throw, stretches at 0.76 with the pan's upswing and gives
        // way at 1.2 with the catch.
        Move("body", (0, (0, 0)), (0.42, (0, 0)), (0.6, (1, -2.2)), (0.76, (-1, 2.5), "OutQuad"), (1.1, (0, 0.6)), (1.2, (0, -1.5), "OutQuad"), (Length, (0, 0)));
        Scale("body", (0, (1, 1)), (0.42, (1, 1)), (0.6, (1.03, 0.95)), (0.76, (0.98, 1.04), "OutQuad"), (1.1, (1, 1)), (1.2, (1.02, 0.97), "OutQuad"), (Length, (1, 1)));
        Turn("body", (0, 0), (0.14, 2), (0.28, -1), (0.42, 2), (0.6, 3), (0.78, -3), (1.2, 1), (Length, 0));
        Turn("head", (0, 0), (0.6, 4), (0.85, -7), (1.2, 3), (Length, 0));
        Turn("hat", (0, 0), (0.6, 2), (0.72, 5), (0.92, -5), (1.25, 4), (Length, 0));
        Turn("tail", (0, 0), (0.3, 5), (0.6, -8), (0.9, 12), (Length, 0));
        if (back)
        {
            Turn("arm_r", 42);
            Turn("hand_r", -75);
            FromBehind();
            Show("pan", "");
            Show("food", "");
            // From behind, pan and food go into the far slots. The pan has a rear picture, the
            // food uses its only one.
            Show("pan_far", "pan_b");
            Show("food_far", "food");
            return;
        }
        Arm("l", (0, -30, 36, 0), (0.42, -30, 35, 0), (0.6, -30, 31, 6), (0.8, -34, 44, -14, "OutQuad"), (1.1, -33, 42, -8), (Length, -30, 36, 0));
        Scale("tool_l", 1);
        Show("tool_l_far", "");
        FarHandBefore();
        // Glad eyes come just after the catch at 1.16 s, when the mouth that opened with the toss
        // changes back.
        Show("eyes", "", (1.18, "eyes_glad"), (1.5, ""));
        Show("mouth", "", (0.74, "mouth_open"), (1.16, ""));
    }

    /// <summary>Taking a dish up from a counter or putting it down; begins and ends as in carrying.</summary>
    void Take(bool back)
    {
        Length = 0.8;
        // The same places as in Serve, so carrying passes into serving without a leap of the paws.
        var (left, right) = Hold(back);
        // Draws back a little, reaches, dips, lifts and returns. The front left paw goes (-31,
        // 23), (-26, 26), (-35, 40), (-34, 38), (-28, 29) and home.
        void Reach(string side, (double X, double Y) held, double x, double y) => Arm(side,
            (0, held.X, held.Y), (0.12, held.X + 5, held.Y + 3), (0.34, x, y, "InOutQuad"), (0.46, x + 1, y - 2), (0.66, held.X + 3, held.Y + 6), (Length, held.X, held.Y));
        if (back)
        {
            Reach("l", left, -34, 42);
            Reach("r", right, -8, 42);
            FromBehind();
        }
        else
        {
            Reach("l", left, -35, 40);
            Reach("r", right, -11, 36);
            FarHandBefore();
        }
        // Leans at the same moments as the paws in Reach; shift the times in both or the body no
        // longer follows the hands.
        Turn("body", (0, 0), (0.12, -4), (0.34, 10, "InOutQuad"), (0.46, 11), (0.66, -3), (Length, 0));
        Move("body", (0, (0, 0)), (0.12, (0, -0.8)), (0.34, (-3, 0.8), "InOutQuad"), (0.46, (-3, -1.2)), (0.66, (0, 1.4)), (Length, (0, 0)));
        Scale("body", (0, (1, 1)), (0.12, (1.015, 0.975)), (0.34, (0.99, 1.02)), (0.46, (1.02, 0.97)), (0.64, (0.985, 1.035)), (Length, (1, 1)));
        Turn("head", (0, 0), (0.12, 2), (0.38, -5), (0.5, -5), (0.7, 3), (Length, 0));
        Turn("hat", (0, 0), (0.2, -3), (0.42, 4), (0.7, -4), (Length, 0));
        Turn("tail", (0, 0), (0.16, 5), (0.4, -14), (0.7, 6), (Length, 0));
    }

    /// <summary>Lean to the dish, bite, chew four times, enjoy.</summary>
    void Eat(bool back)
    {
        Length = 2.4;
        Scale("torso", Swing(Length / 2, (1, 1), (1.03, 1.02)));
        Turn("body", (0, 0), (0.35, 11), (0.5, 11), (0.85, -3), (1.1, -1), (Length, 0));
        Turn("tail", Swing(Length / 4, -7, 9, 0.2));
        // From 1.15 s the nods come every 0.3 s, in step with the chewing below.
        Turn("head", (0, 0), (0.35, 2), (0.72, 4), (0.85, -3, "OutQuad"), (1.15, 2), (1.45, -3), (1.75, 2), (2.05, -3), (Length, 0));
        Turn("hat", (0, 0), (0.4, 3), (0.9, -4), (1.3, 1), (Length, 0));
        List<Key> jaw = [(0, (1, 1)), (0.85, (1, 1))], mouth = ["", (0.62, "mouth_open")];
        // Gives four chews, at 0.97, 1.27, 1.57 and 1.87 s. Each ends 0.15 s later, at 1.12 for
        // the first, before the next mouth change at 1.17, so the keys stay in order of time.
        for (var time = 0.97; time < 2; time += 0.3)
        {
            jaw.AddRange([(time, (1.02, 0.965)), (time + 0.15, (0.99, 1.015))]);
            mouth.AddRange([(time - 0.1, "mouth_chew"), (time + 0.15, "")]);
        }
        // The closing key brings the head back to its first size for the loop.
        Scale("head", [.. jaw, (Length, (1, 1))]);
        if (back)
        {
            Turn("arm_r", 35);
            Turn("hand_r", -60);
            Arm("l", (0, -27, 34, -10), (0.35, -25, 41, -18), (0.5, -25, 40, -20), (0.78, -27, 50, -115), (0.92, -27, 50, -110), (1.3, -27, 35, -25), (Length, -27, 34, -10));
            Scale("tool_l", 1);
            Show("tool_l", "");
            FromBehind();
        }
        else
        {
            Arm("l", (0, -26, 22));
            // The paw dips to the dish until 0.5 s and is at the mouth from 0.78 to 0.9. The bite
            // appears at 0.42 and changes at 0.84, just before the first chew at 0.87.
            Arm("r", (0, -5, 30, 10), (0.35, -11, 30, 18), (0.5, -11, 29, 22), (0.78, 2, 49, -32), (0.9, 2, 49, -28), (1.3, -4, 31, 4), (Length, -5, 30, 10));
            Scale("tool_r", 1);
            Turn("lap_l", Swing(Length / 2, -6, 6));
            Turn("lap_r", Swing(Length / 2, 6, -6));
            FarHandBefore();
            Show("arm_r", "");
            Show("arm_r_top", "arm_r");
            Show("bite", "", (0.42, "bite"), (0.84, ""));
            Show("mouth", [.. mouth]);
            Show("eyes", "", (0.95, "eyes_glad"), (2, ""));
        }
        // Comes last because FromBehind also sets the leg slots.
        Sit(back);
    }

    /// <summary>The far forearm comes before the body, to hold something.</summary>
    void FarHandBefore()
    {
        // Only the forearm changes its slot; the upper arm stays where it was.
        Show("hand_l_far", "");
        Show("hand_l", "hand_l");
    }

    /// <summary>All pieces as seen from behind; the near arm hangs before the body or reaches out beyond it.</summary>
    void FromBehind(bool near = false)
    {
        // Each of these slots has a piece ending in _b from FigureSheet's rear rendering; a new
        // slot here needs one there too.
        foreach (var slot in (string[])["hips", "leg_l", "leg_r", "torso", "neck", "head", "hat"]) Show(slot, $"{slot}_b");
        Show("tail", "");
        // Tail and arms have no rear picture, so the same pieces move to slots of another depth
        // instead.
        Show("tail_near", "tail");
        Show("arm_r", "");
        Show("hand_r", "");
        Show("arm_r_far", "arm_r");
        Show("hand_r_far", "hand_r");
        // Without near, the left arm and hand keep their far slots, as when they hold a tray or
        // pan.
        if (!near) return;
        Show("arm_l_far", "");
        Show("hand_l_far", "");
        Show("arm_l", "arm_l");
        Show("hand_l", "hand_l");
    }
}
