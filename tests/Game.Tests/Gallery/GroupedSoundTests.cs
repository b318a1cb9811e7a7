/*
 * Drives effects and music through SEPlayer and BGMPlayer and checks the SoundObject handles, the
 * play lists and the audio sources behind them. The constructor starts the gallery, adds a
 * GroupedSoundManager and keeps its two players, which the tests then watch. Time passes only
 * through the driver, so positions in a sound can be worked out from the seconds run.
 */
using Engine;
using Gallery;

/// <summary>Sounds by groups: who makes room, what repeats, and what a fade does.</summary>
public sealed class GroupedSoundTests : IDisposable
{
    const string Title = "bgm_10000001", Effect = "Se_skill_end";

    readonly Driver driver = new(new TestMachine(), typeof(GroupedSoundManager).Assembly);
    readonly SoundPlayer effects, music;

    public GroupedSoundTests()
    {
        driver.Start("Gallery");
        var manager = new Node("sounds").Add<GroupedSoundManager>();
        (effects, music) = (manager.GetPlayer(SoundType.SE), manager.GetPlayer(SoundType.BGM));
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void The_oldest_sounds_make_room()
    {
        effects.SoundLimit = 2;
        SoundObject first = PlayEffect(), second = PlayEffect(), third = PlayEffect();
        Assert.Equal([second, third], effects.PlayList);
        Assert.False(first.IsValid);

        // Lowering the limit takes effect at once on what is already playing, without waiting for
        // the next sound.
        effects.SoundLimit = 1;
        Assert.Equal([third], effects.PlayList);
        driver.Run(seconds: 3);
        Assert.Empty(effects.PlayList);
    }

    [Fact]
    public void Who_hears_of_the_end_of_a_fade_can_stop_the_sound()
    {
        var stops = 0;
        var sound = PlayEffect();
        sound.OnFadeFinished += static faded => faded.Stop();
        sound.OnStopped += _ => stops++;
        sound.Fade(1, 0.5f);
        // Stop first ends the running fade, whose handler calls Stop again from inside. The nested
        // calls must still report a single end.
        sound.Stop();
        Assert.Equal((1, false), (stops, sound.IsValid));
    }

    [Fact]
    public void A_stop_first_ends_the_fade_and_a_fade_to_nothing_ends_in_a_stop()
    {
        var events = new List<string>();
        SoundObject cut = Follow(PlayEffect()), faded = Follow(PlayEffect()), atOnce = Follow(PlayEffect());

        cut.Fade(1, 0.5f);
        driver.Frames(1);
        Assert.InRange(cut.Volume, 0.95f, 1);
        cut.Stop();
        // A fade over no time finishes within the call: both events are there before another frame
        // runs.
        atOnce.FadeOut(0);
        Assert.Equal(["faded", "stopped", "faded", "stopped"], events);

        faded.FadeOut(0.5f);
        // A pause holds the fade as well. A whole second passes, twice the length of the fade, and
        // the volume is still 1.
        faded.Pause();
        driver.Run(seconds: 1);
        Assert.Equal(1, faded.Volume);
        faded.Resume();
        driver.Run(seconds: 0.6f);
        Assert.False(faded.IsValid);
        // Three sounds, each with one end of its fade and one stop, make six.
        Assert.Equal(6, events.Count);

        SoundObject Follow(SoundObject sound)
        {
            sound.OnFadeFinished += _ => events.Add("faded");
            sound.OnStopped += _ => events.Add("stopped");
            return sound;
        }
    }

    [Fact]
    public void Who_keeps_a_sound_after_its_end_does_not_steer_the_next_one()
    {
        var old = PlayEffect();
        old.Stop();
        var next = PlayEffect();

        (old.Volume, old.Pitch, old.LoopData) = (0, 2, new());
        // The old handle must have lost its hold on the audio source: its volume 0, pitch 2, loop
        // data and stop may not reach the sound that plays now.
        old.Stop();

        var source = Scenes.AllOf<AudioSource>().Single(static source => source.IsPlaying);
        Assert.Equal((true, 1, 1, false), (next.IsPlaying, source.Volume, source.Pitch, source.Loop));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_asked_for_again_while_it_fades_out_or_stands_still_lives_on(bool fades)
    {
        BGMPlayer.Play(Title);
        driver.Run(seconds: 1);
        var playing = Assert.Single(music.PlayList);
        if (fades) BGMPlayer.StopCurrentBGM();
        else playing.Pause();
        driver.Run(seconds: 0.3f);

        BGMPlayer.Play(Title);
        driver.Run(seconds: 2);

        Assert.Equal([playing], music.PlayList);
        Assert.Equal(1, playing.Volume);
        // Fading music runs on, so 1 + 0.3 + 2 gives 3.3 seconds. Paused music stands still for
        // the 0.3 and ends near 3.
        Assert.InRange(playing.Seconds, fades ? 3.2f : 2.9f, fades ? 3.4f : 3.1f);
    }

    /// <summary>
    /// Both cases mark the same stretch: at 44100 samples a second, 44100 and 66150 are 1 and 1.5
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData(SoundData.Loop.Unit.Seconds, 1, 1.5f)]
    [InlineData(SoundData.Loop.Unit.Sampling, 44100, 66150)]
    public void Music_repeats_what_lies_between_its_loop_points(SoundData.Loop.Unit unit, float start, float end)
    {
        BGMPlayer.Play(Title, playCallback: sound => sound!.LoopData = new(unit, start, end));
        driver.Run(seconds: 1.4f);
        Assert.InRange(music.PlayList[0].Seconds, 1.37f, 1.41f);
        driver.Run(seconds: 10.3f);
        // After 11.7 seconds in all, 10.7 lie past the loop start; 21 rounds of 0.5 leave 0.2, so
        // the position is 1.2.
        Assert.InRange(music.PlayList[0].Seconds, 1.17f, 1.22f);
    }

    /// <summary>
    /// Works only because the callback runs before Play returns; a later call would leave the
    /// result null.
    /// </summary>
    static SoundObject PlayEffect()
    {
        SoundObject? played = null;
        SEPlayer.Play(Effect, playCallback: sound => played = sound);
        return played!;
    }
}
