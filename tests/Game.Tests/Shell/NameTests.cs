/*
 * Checks the dialog in which a player enters a name. The constructor starts the registration and
 * keeps its task, which ends only when the server has accepted a name. The tests type through the
 * driver and look at the field, the OK button and the warnings.
 */
using Engine;

public sealed class NameTests : ShellTest
{
    readonly Task registration;

    public NameTests()
    {
        Open("Template");
        registration = NameRegistration.Run(Scenes.AllOf<TemplateMain>()[0]);
        Driver.Run(seconds: 1);
    }

    bool IsOkOpen => Driver.Find<CustomButton>("okButton").Interactable;

    /// <summary>
    /// Characters that are not allowed never reach the field: Latin letters, the space, the emoji
    /// and the wide Ｚ are dropped, while the wide １ and ！ stay. Length is handled differently: ten
    /// characters are the limit, and the eleventh is still entered but locks the OK button and
    /// shows the caution.
    /// </summary>
    [Theory]
    [InlineData("こむぎ姫１号！", "こむぎ姫１号！", true)]
    [InlineData("まa b😀Ｚ", "ま", true)]
    [InlineData("あいうえおかきくけこ", "あいうえおかきくけこ", true)]
    [InlineData("あいうえおかきくけこさ", "あいうえおかきくけこさ", false)]
    public void Only_a_name_that_fits_can_be_confirmed(string typed, string entered, bool isOkOpen)
    {
        Driver.Type(typed);
        Driver.Frames(2);

        Assert.Equal(entered, Driver.Find<TextField>("inputField").Value);
        Assert.Equal(isOkOpen, IsOkOpen);
        Assert.Equal(entered.Length > 10, Driver.Shows("cautionText"));
    }

    [Fact]
    public void A_ready_name_can_be_confirmed_or_typed_over_and_a_refused_letter_is_answered()
    {
        Assert.True(IsOkOpen);
        Driver.Type("abc");
        Driver.Frames(2);
        Assert.Contains("<color", Driver.Find<Text>("hintText").Value);
        Assert.True(IsOkOpen);
        // The first accepted letters replace the ready name instead of being added to it. The
        // refused ones before only coloured the hint and left that name confirmable.
        Driver.Type("もち");
        Driver.Frames(2);
        Assert.Equal("もち", Driver.Find<TextField>("inputField").Value);
    }

    [Fact]
    public void A_refused_name_is_asked_for_again()
    {
        Server["user/name"] = () => ScriptedServer.Refusal<UserNameResponse>(ErrorCodeDefine.User.RegistrationFailure);
        Driver.Type("だめ");
        // Escape, here and after the refusal, must not abandon the registration: the OK button can
        // still be tapped afterwards.
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Driver.Tap("okButton");
        Driver.Until(() => Driver.Shows(StringDefine.User.DIALOG_MESSAGE_NG_WORD));
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");

        Server["user/name"] = () => ScriptedServer.Good(new UserNameResponse());
        Driver.Run(seconds: 1);
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Driver.Type("inputField", "よい");
        Driver.Run(seconds: 1);
        Driver.Tap("okButton");
        Driver.Until(() => registration.IsCompleted);

        Assert.True(registration.IsCompletedSuccessfully);
        // The refused name stays in the field and the new letters are added to it, so the last
        // request carries both.
        Assert.Equal("だめよい", JsonConverter.FromJson<UserNameRequest>(Server.Requests[^1].Body).Name);
    }
}
