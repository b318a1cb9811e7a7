namespace Server.Tests;

/// <summary>How often a request was answered, how often only after a kill had cut it off, and how often it had been kept by then.</summary>
readonly record struct RequestCount(int Answered, int CutOff, int Kept)
{
    public RequestCount With(bool isCutOff, bool isKept) => new(Answered + 1, CutOff + isCutOff.ToInt(), Kept + isKept.ToInt());
}
