namespace Engine;

/// <summary>Shows the letters of a text one after the other; its lines stand from the beginning.</summary>
sealed class RevealTween(Text target, string text, float seconds) : Tween(target.Node, seconds, Ease.Linear)
{
    private protected override void OnEnter() => target.Value = text;

    private protected override void Write(float share) =>
        target.ShownLetters = share < 1 ? (int)(share * target.LetterCount) : null;
}
