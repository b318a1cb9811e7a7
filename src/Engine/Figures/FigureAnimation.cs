namespace Engine;

enum BoneMotion { Move, Turn, Scale }

sealed record BoneTrack(int Bone, BoneMotion What, Key[] Keys);

sealed record AlphaTrack(int Slot, Key[] Keys);

sealed record RegionTrack(int Slot, (float Time, FigureRegion? Region)[] Keys);

/// <summary>What bones and slots do over time; whatever it does not name stands as it was drawn.</summary>
sealed record FigureAnimation(string Name, float Length, BoneTrack[] Bones, RegionTrack[] Regions, AlphaTrack[] Alphas)
{
    public void Apply(FigurePose pose, float time)
    {
        foreach (var track in Bones)
        {
            var value = Key.At(track.Keys, time);
            pose.Move(track.Bone, track.What, new(value.X, value.Y));
        }
        foreach (var track in Alphas) pose.Fade(track.Slot, Key.At(track.Keys, time).X);
        foreach (var track in Regions)
        {
            var next = 1;
            while (next < track.Keys.Length && track.Keys[next].Time <= time) next++;
            pose.Dress(track.Slot, track.Keys[next - 1].Region);
        }
    }
}
