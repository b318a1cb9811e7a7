/*
 * Checks the string helpers for spelling, parsing and digests by plain calls, with no driver or
 * shared state.
 */
using Gallery;
/// <summary>Names and digests as the framework writes them.</summary>
public sealed class StringTests
{
    /// <summary>
    /// The usual name loses its underscores, but ABC_def and _abc keep theirs and change at most a
    /// letter's case.
    /// </summary>
    [Theory]
    [InlineData("user_name_id", "userNameId", "UserNameId")]
    [InlineData("ABC_def", "ABC_def", "ABC_Def")]
    [InlineData("_abc", "_abc", "_Abc")]
    [InlineData("", "", "")]
    public void Names_change_their_spelling(string snake, string camel, string pascal) =>
        Assert.Equal((camel, pascal), (snake.ConvertSnakeCaseToCamelCase(), snake.ConvertSnakeCaseToPascalCase()));

    [Fact]
    public void Texts_are_read_as_values_or_give_the_default()
    {
        string?[] texts = ["12", "x", "", null];
        // Index 4 lies past the end of the four texts and gives the default, like a null entry.
        Assert.Equal([12, 0, 0, 0, 0], Enumerable.Range(0, 5).Select(i => texts.Parse<int>((uint)i)));
    }

    /// <summary>
    /// A null byte array yields the word Empty rather than a digest or an exception.
    /// </summary>
    [Fact]
    public void Digests_are_written_in_capitals() =>
        Assert.Equal(("900150983CD24FB0D6963F7D28E17F72", "Empty", "DDAF35A1", null),
            (SystemUtility.ComputeHashMD5("abc"), SystemUtility.ComputeHashMD5((byte[]?)null), SystemUtility.ComputeHashSHA512("abc")![..8], SystemUtility.ComputeHashSHA512("")));
}
