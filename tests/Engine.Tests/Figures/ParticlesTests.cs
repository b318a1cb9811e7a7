/*
 * Turns frames of 0.1 s by hand and checks how long a burst and a looping stream of particles
 * count as alive.
 */
namespace Engine.Tests;

public sealed class ParticlesTests : LoopTest
{
    readonly Particles particles;

    public ParticlesTests()
    {
        particles = new Node("sparks").Add<Particles>();
        particles.Life = new(0.5f, 0.5f);
    }

    [Fact]
    public void A_burst_lives_out_and_ends()
    {
        particles.Burst = 5;
        particles.Seconds = 0.1f;
        Run(0.2f);
        Assert.False(particles.IsAlive);
        particles.Play();
        Run(0.4f);
        Assert.Equal((true, 5), (particles.IsAlive, particles.Count));
        Run(0.2f);
        Assert.False(particles.IsAlive);
    }

    [Fact]
    public void A_stopped_stream_lets_the_living_finish_and_a_hidden_one_stands_still()
    {
        particles.Rate = 20;
        particles.Loop = true;
        particles.Play();
        Run(2);
        // Rate 20 times a life of 0.5 s keeps about 10 alive. 0.2 s after the stop only those born
        // in the last 0.3 s are left, about 6.
        Assert.InRange(particles.Count, 9, 11);
        particles.Stop();
        Run(0.2f);
        var left = particles.Count;
        Assert.InRange(left, 5, 7);
        particles.Node.Visible = false;
        // Ten frames are twice a life, so an unchanged count shows that hidden particles do not
        // age.
        Run(1);
        Assert.Equal(left, particles.Count);
        particles.Clear();
        Assert.False(particles.IsAlive);
    }
}
