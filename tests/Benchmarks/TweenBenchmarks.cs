/*
 * Compares the loop's tweens with a hand-written loop over the same 10,000 nodes. SetUp gives each
 * node a repeating move of 10 to 109 seconds, and both benchmarks advance by a sixtieth of a
 * second.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Ten thousand running tweens beside a plain loop that writes the same values.</summary>
[MemoryDiagnoser]
public class TweenBenchmarks
{
    const int Count = 10_000;
    const float Frame = 1 / 60f;

    readonly Move[] moves = new Move[Count];
    Loop loop = null!;

    record struct Move(Node Node, Vector2 From, Vector2 To, float Seconds)
    {
        public double Time;
    }

    [GlobalSetup]
    public void SetUp()
    {
        loop = new(new TestMachine(), typeof(TweenBenchmarks).Assembly);
        for (var i = 0; i < Count; i++)
        {
            moves[i] = new(new($"node {i}"), default, new(i, 200), 10 + i % 100);
            moves[i].Node.MoveTo(moves[i].To, moves[i].Seconds).Loop();
        }
        loop.Frame(0);
    }

    [GlobalCleanup]
    public void CleanUp() => loop.Dispose();

    [Benchmark(Baseline = true)]
    public void PlainLoop()
    {
        for (var i = 0; i < moves.Length; i++)
        {
            // By reference, since Move is a struct: in a copy the added time would be lost.
            ref var move = ref moves[i];
            move.Time += Frame;
            // Subtracting keeps the remainder, and once is enough, as a step is far shorter than
            // the shortest move.
            if (move.Time >= move.Seconds) move.Time -= move.Seconds;
            var share = (float)(move.Time / move.Seconds);
            // Starts fast and slows down: halfway through, 1 - 0.5 * 0.5 gives 0.75, so a node
            // bound for height 200 is at 150.
            move.Node.Position = Vector2.Lerp(move.From, move.To, 1 - (1 - share) * (1 - share));
        }
    }

    [Benchmark]
    public void Tweens() => loop.Tweens.Step(Frame, Frame);
}
