namespace Game;

/// <summary>The pause after a tap, in which no button of the game works. Counted in real time.</summary>
sealed class ButtonLock
{
    static readonly PerLoop<ButtonLock> instance = new(() => new());

    double blockEnd;
    double clickEnd;

    public static ButtonLock Instance => instance.Value;

    public bool IsBlock => Time.RealNow < blockEnd;

    /// <summary>Also holds when the block has been lifted by a scene change.</summary>
    public bool IsProgress => Time.RealNow < clickEnd;

    public void Block(int milliseconds) => blockEnd = Time.RealNow + milliseconds / 1000.0;

    public void Unblock() => blockEnd = 0;

    public void BeginClick(int milliseconds) => clickEnd = Time.RealNow + milliseconds / 1000.0;
}
