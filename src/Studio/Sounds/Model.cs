namespace Studio.Sounds;

/// <summary>A short model of something that sounds when struck.</summary>
/// <param name="Partials">How high, how loud and how long each of its tones is, against the first.</param>
/// <param name="Ring">Seconds until it has faded away at middle C.</param>
/// <param name="Knock">Loudness of the knock at the beginning.</param>
sealed record Model((float Pitch, float Loudness, float Ring)[] Partials, float Ring, float Knock) : IInstrument
{
    const int Rate = Recording.Rate;
    const float MiddleC = 261.63f;

    public static readonly IReadOnlyDictionary<string, IInstrument> All = new Dictionary<string, IInstrument>
    {
        ["wood"] = new Model([(1, 1, 1), (3.93f, 0.35f, 0.35f), (9.6f, 0.12f, 0.15f)], 0.22f, 0.35f),
        ["glass"] = new Model([(1, 1, 1), (2.76f, 0.4f, 0.6f), (5.4f, 0.25f, 0.4f), (8.93f, 0.1f, 0.2f)], 0.9f, 0.08f),
        ["bell"] = new Model([(1, 1, 1), (2, 0.5f, 0.8f), (3.01f, 0.3f, 0.6f), (4.17f, 0.25f, 0.5f), (5.43f, 0.15f, 0.3f)], 1.3f, 0.12f),
        ["drum"] = new Model([(1, 1, 1), (1.59f, 0.5f, 0.5f), (2.14f, 0.3f, 0.3f)], 0.3f, 0.5f),
    };

    public void Play(float[] sound, Note note, Random random)
    {
        var length = note.Length > 0 ? note.Length : Ring * MathF.Sqrt(MiddleC / note.From) + 0.05f;
        int start = (int)(note.Start * Rate), count = Math.Min((int)(length * 1.6f * Rate), sound.Length - start);
        float turn = 0;
        for (var i = 0; i < count; i++)
        {
            float time = i / (float)Rate, share = Math.Min(1, time / length);
            var pitch = note.From * MathF.Pow(note.To / note.From, share);
            turn += pitch / Rate;
            float value = 0;
            foreach (var (height, loudness, ring) in Partials)
                if (pitch * height < Rate / 2.5f) value += loudness * MathF.Sin(turn * height * MathF.Tau) * MathF.Exp(-4.5f * time / (length * ring));
            if (time < 0.006f) value += Knock * (2 * random.NextSingle() - 1) * (1 - time / 0.006f);
            sound[start + i] += value * note.Loudness * Math.Min(1, time / 0.002f);
        }
    }
}
