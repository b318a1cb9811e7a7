namespace Engine;

/// <summary>How a figure stands at a moment.</summary>
sealed class FigurePose(FigureData data)
{
    struct BoneState
    {
        public Vector2 Place;
        public Vector2 Scale;
        public float Turn;
        /// <summary>From the bone's own space to the figure's.</summary>
        public Matrix3x2 ToFigure;
    }

    readonly BoneState[] bones = new BoneState[data.Bones.Length];
    readonly (FigureRegion? Region, float Alpha)[] slots = new (FigureRegion?, float)[data.Slots.Length];

    public int BoneCount => bones.Length;

    public Vector2 PlaceOf(int bone) => bones[bone].ToFigure.Translation;
    public FigureRegion? Region(int slot) => slots[slot].Region;
    public float Alpha(int slot) => slots[slot].Alpha;

    public Matrix3x2 SlotToFigure(int slot)
    {
        var (place, turn, bone) = (data.Slots[slot].Place, data.Slots[slot].Turn, data.Slots[slot].Bone);
        return place == default && turn == 0 ? bones[bone].ToFigure : Matrix(place, turn, Vector2.One) * bones[bone].ToFigure;
    }

    /// <summary>As it was drawn.</summary>
    public void Reset()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = data.Bones[i];
            bones[i] = new() { Place = bone.Place, Turn = bone.Turn, Scale = bone.Scale };
        }
        for (var i = 0; i < slots.Length; i++) slots[i] = (data.Region(data.Slots[i].Region), 1);
    }

    public void Move(int bone, BoneMotion what, Vector2 value)
    {
        ref var state = ref bones[bone];
        if (what == BoneMotion.Move) state.Place += value;
        else if (what == BoneMotion.Turn) state.Turn += value.X;
        else state.Scale = value;
    }

    public void Dress(int slot, FigureRegion? region) => slots[slot].Region = region;

    public void Fade(int slot, float alpha) => slots[slot].Alpha = alpha;

    /// <summary>Keeps a share of how it stood before.</summary>
    public void Blend(FigurePose before, float share)
    {
        for (var i = 0; i < bones.Length; i++)
        {
            ref readonly var old = ref before.bones[i];
            bones[i].Place = Vector2.Lerp(bones[i].Place, old.Place, share);
            bones[i].Scale = Vector2.Lerp(bones[i].Scale, old.Scale, share);
            bones[i].Turn += MathF.IEEERemainder(old.Turn - bones[i].Turn, 360) * share;
        }
    }

    /// <summary>Works out where every bone is; parents come first.</summary>
    public void Place()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            ref var state = ref bones[i];
            state.ToFigure = Matrix(state.Place, state.Turn, state.Scale);
            if (data.Bones[i].Parent is >= 0 and var parent) state.ToFigure *= bones[parent].ToFigure;
        }
    }

    public FigurePose Copy()
    {
        var copy = new FigurePose(data);
        bones.CopyTo(copy.bones, 0);
        return copy;
    }

    static Matrix3x2 Matrix(Vector2 place, float turn, Vector2 scale)
    {
        var matrix = Matrix3x2.CreateScale(scale);
        if (turn != 0) matrix *= Matrix3x2.CreateRotation(turn * MathF.PI / 180);
        matrix.Translation = place;
        return matrix;
    }
}
