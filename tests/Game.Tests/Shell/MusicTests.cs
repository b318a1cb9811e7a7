/*
 * Checks that the sound manager ends in the state of the last request when play, stop, pause and
 * resume overlap. The constructor starts a piece and lets it play for a second, so each test
 * begins with music running. A test then makes its requests, waits until fades are over, and reads
 * the audio source named music. The tables hold the requests as actions, and these reach the
 * shared manager directly.
 */
using Engine;

/// <summary>Requests for music cross: the last one decides.</summary>
public sealed class MusicTests : ShellTest
{
    const string Title = BgmName.BGM_10000001;

    public MusicTests()
    {
        SoundManager.Instance.PlayBGM(Title);
        Driver.Run(seconds: 1);
    }

    static SoundManager Sounds => SoundManager.Instance;
    static AudioSource Music => Sounds.Find<AudioSource>("music")!;

    public static TheoryData<string, Action, bool> Crossings => new()
    {
        { "asked for again while it fades out", () => { Sounds.StopBGM(fade: true); Sounds.PlayBGM(Title); }, true },
        { "resumed after a faded pause", () => { Sounds.PauseBGM(fade: true); Sounds.ResumeBGM(); }, true },
        { "stopped while it changes", () => { Sounds.PlayBGM(SeName.SE001A); Sounds.StopBGM(); }, false },
        { "stopped and asked for in one frame", () => { Sounds.StopBGM(); Sounds.PlayBGM(Title); }, true },
    };

    /// <summary>
    /// The last value of a row says whether music should be heard at the end. Only then is the
    /// volume checked; 0.5 is the full volume here, so a lower value would be a fade that was not
    /// undone.
    /// </summary>
    [Theory, MemberData(nameof(Crossings))]
    public void The_last_request_sounds_at_full_volume(string crossing, Action cross, bool sounds)
    {
        cross();
        Driver.Run(seconds: 2.5f);

        Assert.Equal(sounds, Music.IsPlaying);
        if (sounds) Assert.True(Music.Volume == 0.5f, crossing);
    }

    [Fact]
    public void A_faded_pause_half_over_gives_way_to_the_music()
    {
        Sounds.PauseBGM(fade: true);
        Driver.Run(seconds: 0.5f);
        Sounds.PlayBGM(Title);
        Driver.Run(seconds: 2);

        Assert.Equal((true, 0.5f), (Music.IsPlaying, Music.Volume));
    }

    /// <summary>
    /// The number is the time in seconds between the request for the next piece and the
    /// interruption. 0 falls into the same frame, 0.3 into the fading of the old piece, and 0.8
    /// into the gap before the new one.
    /// </summary>
    public static TheoryData<string, float, Action> Interruptions => new()
    {
        { "a pause at once", 0, static () => { Sounds.PauseBGM(); Sounds.ResumeBGM(); } },
        { "a pause while the old piece fades", 0.3f, static () => { Sounds.PauseBGM(); Sounds.ResumeBGM(); } },
        { "a pause between the pieces", 0.8f, static () => { Sounds.PauseBGM(); Sounds.ResumeBGM(); } },
        { "asked for again while the old piece fades", 0.3f, static () => Sounds.PlayBGM(Title) },
        { "asked for again between the pieces", 0.8f, static () => Sounds.PlayBGM(Title) },
    };

    [Theory, MemberData(nameof(Interruptions))]
    public void The_next_piece_comes_whatever_interrupts_it(string interruption, float after, Action interrupt)
    {
        Sounds.StopBGM();
        // Another clip is put in by hand, so that asking for the title is a change of piece. The
        // doubled pitch must be back at 1 once the new piece plays.
        Music.Clip = Resources.Get<AudioClip>("Sound/SE/se001a");
        Sounds.PitchBGM(2);
        Sounds.PlayBGM(Title);
        Driver.Run(after);
        interrupt();
        Driver.Run(seconds: 2);

        Assert.True((Music.IsPlaying, Music.Loop, Music.Pitch) is (true, true, 1) && Music.Clip!.Name.EndsWith("10000001"), interruption);
    }
}
