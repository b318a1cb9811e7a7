namespace Benchmarks;

/// <summary>The most that may be needed: milliseconds of the middle and of the worst frame, and percents of a core.</summary>
sealed record Aim(double? Middle = null, double? Worst = null, double? Processor = null);
