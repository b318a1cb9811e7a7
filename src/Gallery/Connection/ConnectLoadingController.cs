/*
 * Shows the state of an access, which drives it through IAccessLoader. Open sets the earliest
 * moment of closing, and HideLate waits for that moment before it hides anything.
 */
namespace Gallery;

/// <summary>Covers the page while an access runs, and for a second at least: a shorter showing would only flicker.</summary>
public sealed class ConnectLoadingController : LoadingBase, IAccessLoader
{
    const float Introduction = 1, Glide = 0.3f;

    [Wired] Slider progress = null!;
    [Wired] Button cancelButton = null!;

    Tween? glide;
    double end;

    public ClickEvent Cancelled => cancelButton.Clicked;

    void IAccessLoader.Show()
    {
        Show();
        SetActive(true);
    }

    void IAccessLoader.UpdateProgress(float share)
    {
        // An older glide would go on writing to the slider against the new one.
        glide?.Stop();
        glide = Tween.Value(progress.Value, share, Glide, value => progress.Value = value);
    }

    void IAccessLoader.Hide() => HideLate().Forget();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Zero lies in the past, so the wait in HideLate no longer holds the page.
        cancelButton.Clicked.Add(() => end = 0);
    }

    protected override void Open()
    {
        end = Time.RealNow + Introduction;
        progress.Value = 0;
    }

    async Task HideLate()
    {
        // Opened at 5.0 and done at 5.2, it hides at 6.0; done at 8.0, it hides without waiting.
        await Wait.Until(() => Time.RealNow >= end);
        Hide();
        SetActive(IsShow);
    }
}
