namespace Game;

/// <summary>All that the life of a restaurant needs from outside, so that an hour of it is a loop in a test.</summary>
/// <param name="Preferences">Remember who sits where, and which dish is before its guest; without them nothing outlasts the room.</param>
/// <param name="Now">The server's clock, by which dishes cook and are eaten.</param>
/// <param name="FindRoute">Searches beside the frame in the game, at once in a test.</param>
public sealed record RestaurantSurroundings(
    UserData Player, MemoryDatabase Masters, IPreferences? Preferences, IMissionServer Server, Random Random, Func<DateTime> Now,
    Func<FloorMap, Cell, Cell, Task<IReadOnlyList<Cell>?>> FindRoute, bool IsTutorial = false);
