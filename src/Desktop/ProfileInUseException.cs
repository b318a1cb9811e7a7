namespace Desktop;

/// <summary>The program runs already, with the same player.</summary>
public sealed class ProfileInUseException(Exception inner) : Exception("The profile is in use.", inner);
