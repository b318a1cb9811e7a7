namespace Data;

/// <summary>A small generator whose sequence is fixed by its seed: the same seed deals the same board.</summary>
public sealed class RandomUtil
{
    const uint Spread = 0xC2B2AE3D;

    uint x, y, z, w;

    public RandomUtil(uint seed) => setSeed(seed);

    public void setSeed(uint seed)
    {
        x = seed;
        y = x * Spread + 1;
        z = y * Spread + 1;
        w = z * Spread + 1;
    }

    public uint getNext()
    {
        var t = x ^ (x << 11);
        (x, y, z) = (y, z, w);
        return w = w ^ (w >> 19) ^ t ^ (t >> 8);
    }

    /// <summary>A whole number from min to max, both included.</summary>
    public int Range(int min, int max)
    {
        // In 64 bits, because the smallest 32-bit number has no magnitude of its own width.
        var magnitude = Math.Abs((long)(int)getNext());
        return (int)(min + magnitude % ((long)max - min + 1));
    }

    /// <summary>A number from min to just below max.</summary>
    public float Range(float min, float max) => (max - min) * (getNext() % 65535f / 65535f) + min;
}
