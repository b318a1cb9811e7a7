namespace Studio.Sounds;

/// <summary>Plays a group of effects one after the other, to be judged at one hearing.</summary>
static class SoundReel
{
    const float Pause = 0.4f;

    /// <summary>Writes the reel and says when each effect begins.</summary>
    public static void Write(IEnumerable<Effect> effects, string file)
    {
        var reel = new List<float>();
        foreach (var effect in effects)
        {
            Console.WriteLine($"{reel.Count / (float)Recording.Rate,7:0.0} s  {effect.Name}");
            reel.AddRange(effect.Play());
            reel.AddRange(new float[(int)(Pause * Recording.Rate)]);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, Effect.Wave([.. reel]));
    }
}
