namespace Game;

/// <summary>An image that can hide what it shows behind its grey outline.</summary>
public sealed class CustomImage : Image
{
    static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    public void SetSilhouetteColor()
    {
        Mask = Grey;
        MaskAmount = 1;
    }

    public void ResetSilhouetteColor() => MaskAmount = 0;
}
