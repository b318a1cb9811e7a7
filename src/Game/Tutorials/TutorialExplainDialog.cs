/*
 * Shows tutorial pages one after another over the current screen. Ask makes a copy of the dialog
 * under the screen's node, runs Show to the last tap and destroys the copy. Show waits on the taps
 * that OnCreate feeds from the button, and isBlurDisplay remembers between pages whether the blur
 * is on.
 */
namespace Game;

/// <summary>Pages in which Pellowind explains something, each until the player taps. A picture stands before a blurred screen.</summary>
public sealed class TutorialExplainDialog : Component
{
    [Wired] Node root = null!;
    [Wired] Text serif = null!;
    [Wired] Node picture = null!;
    [Wired] Image description = null!;
    [Wired] BlurPerformer blurPerformer = null!;
    [Wired] Node topParent = null!;
    [Wired] Node centerParent = null!;
    [Wired] Node bottomParent = null!;
    [Wired] Node speaker = null!;
    [Wired] Node tapSign = null!;
    [Wired] CustomButton tapButton = null!;

    readonly Subject<Unit> taps = new();
    bool isBlurDisplay;

    /// <summary>Ends with the tap on the last page, or by cancellation with the screen.</summary>
    public static async Task Ask(IReadOnlyList<TutorialExplainMaster> pages, ExplainDirection direction)
    {
        // Without pages the command ends at once, and no dialog is made that nobody could tap
        // away.
        if (pages.Count == 0) return;
        if (SceneChange.Instance.IsLeaving) throw new OperationCanceledException("The screen is about to go.");
        var dialog = Resources.Template<TutorialExplainDialog>("Tutorial/Prefabs/ExplainDialog")!.Copy(SceneChange.Instance.Screen!.Node);
        await dialog.Show(pages, direction);
        dialog.Node.Destroy();
    }

    protected override void OnCreate()
    {
        root.Visible = tapSign.Visible = false;
        // The places start transparent, so that Show can fade in the one it chooses.
        foreach (var place in (ReadOnlySpan<Node>)[topParent, centerParent, bottomParent]) (place.Visible, place.Alpha) = (false, 0);
        tapSign.MoveBy(new(0, 8), 0.4f, Ease.InOutSine).LoopBack();
        // A Subject keeps nothing for later: a tap while a picture still loads is lost and does
        // not skip the coming page.
        tapButton.OnClick(() => taps.OnNext(Unit.Default));
        BackKey.Hold(static () => { }).AddTo(this);
    }

    async Task Show(IReadOnlyList<TutorialExplainMaster> pages, ExplainDirection direction)
    {
        var place = direction switch
        {
            ExplainDirection.Top => topParent,
            ExplainDirection.Bottom => bottomParent,
            _ => centerParent,
        };
        // The content moves under the chosen place, so fading that place fades the content with
        // it.
        root.SetParent(place);
        place.Visible = true;
        place.FadeTo(1, 0.15f);
        foreach (var page in pages)
        {
            // The picture is loaded first, so text and picture change together and the former page
            // stays until then.
            ShowPage(page, await LoadPicture(page.ImageName));
            await Wait.For(taps);
            SoundManager.Instance.PlaySE(SeName.SE003B);
        }
        SetBlur(false);
        // The three movements run side by side; Ask destroys the dialog only after they have
        // ended.
        await Wait.For(Sequence.On(this).Then(root.ScaleTo(0.8f, 0.12f, Ease.InQuad)).With(place.FadeTo(0, 0.12f)).With(picture.FadeTo(0, 0.12f)));
    }

    /// <summary>Without its picture a page still has its text.</summary>
    async Task<Sprite?> LoadPicture(string? name) =>
        string.IsNullOrEmpty(name) ? null : await Wait.For(AssetDataLoad.LoadTutorialExplainImage(name).OrNothing());

    void ShowPage(TutorialExplainMaster page, Sprite? sprite)
    {
        SetBlur(sprite is not null);
        description.Sprite = sprite;
        picture.Visible = sprite is not null;
        serif.Value = page.Description ?? "";
        root.Visible = tapSign.Visible = true;
        Spring(root, 0.9f);
        Spring(description.Node, 0.8f);
        speaker.JumpTo(Vector2.Zero, 16, 1, 0.3f);
    }

    static void Spring(Node node, float from)
    {
        node.Scale = new(from);
        node.ScaleTo(1, 0.25f, Ease.OutBack);
    }

    void SetBlur(bool isBlur)
    {
        // Two pages with pictures in a row fade the blur in once, and a dialog without pictures
        // never fades it out.
        if (isBlur == isBlurDisplay) return;
        isBlurDisplay = isBlur;
        if (isBlur) blurPerformer.FadeIn();
        else blurPerformer.FadeOut();
    }
}
