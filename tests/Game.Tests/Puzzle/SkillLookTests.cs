using Engine;

public sealed class SkillLookTests
{
    [Fact]
    public void Every_skill_has_a_sign_and_those_of_partners_also_a_voice()
    {
        using var driver = new Driver(new TestMachine(), typeof(PuzzleMain).Assembly);
        Assert.All(Enum.GetValues<SkillType>().Where(type => SkillEffect.Of(type) is not null), type => Assert.NotNull(SkillLook.SignOf(type)));
        Assert.All(SkillLook.Partners, type => Assert.NotNull(Resources.Get<AudioClip>($"Sound/SE/{SkillLook.VoiceOf(type).Replace("_wav", "")}")));
    }
}
