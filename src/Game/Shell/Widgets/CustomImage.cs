namespace Game;

/// <summary>An image that can hide what it shows behind its grey outline.</summary>
public sealed class CustomImage : Image
{
    /// <summary>As warm as the cards below it.</summary>
    static readonly Color Grey = Color.Parse("#C4B5A3");

    public void SetSilhouetteColor()
    {
        Mask = Grey;
        MaskAmount = 1;
    }

    public void ResetSilhouetteColor() => MaskAmount = 0;
}
