/// <summary>
/// Checks that both encryptors give back what they were given, how long their output is, and which
/// type a file gets. The tests share one resolver, made from a fixed set of keys.
/// </summary>
public sealed class EncryptorTests
{
    readonly EncryptorResolver resolver = new(new("catalog", "0102030405", "0123456789abcdef", "fedcba9876543210"));

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 3, 3)]
    [InlineData(1, 13, 13)]
    [InlineData(2, 0, 16)]
    [InlineData(2, 16, 32)]
    [InlineData(2, 17, 32)]
    public void Files_come_back_as_they_were(int type, int length, int stored)
    {
        byte[] plain = [.. Enumerable.Range(7, length).Select(i => (byte)i)];

        // Type 1 keeps the length. Type 2 pads to the next multiple of 16, and adds a whole block
        // when the length already is one: 16 becomes 32. Encrypt gets a copy, so plain stays fit
        // for comparison even if it works in place.
        var enciphered = resolver.GetEncryptor(type).Encrypt([.. plain]);
        Assert.Equal(stored, enciphered.Length);
        if (length > 0) Assert.NotEqual(plain, enciphered);
        Assert.Equal(plain, resolver.GetEncryptor(type).Decrypt(enciphered));
    }

    /// <summary>Files of earlier versions stay readable: each byte meets the next one of the key.</summary>
    [Fact]
    public void The_key_repeats_through_a_whole_file()
    {
        // Zeros let the key show through: bytes 1 to 5, then 1 again. As 777 is no multiple of 5,
        // the last round is cut short.
        var stored = resolver.GetEncryptor(1).Encrypt(new byte[777]);
        Assert.Equal(Enumerable.Range(0, 777).Select(i => (byte)(i % 5 + 1)), stored);
    }

    [Fact]
    public void A_chain_deciphers_backwards()
    {
        var chain = new CompositeEncryptor(resolver.GetEncryptor(1), resolver.GetEncryptor(2));
        Assert.Equal([1, 2, 3], chain.Decrypt(chain.Encrypt([1, 2, 3])));
    }

    /// <summary>
    /// Asset bundles get type 1 even under a name that otherwise means 2, and the folder name is
    /// matched by case.
    /// </summary>
    [Theory]
    [InlineData(true, "MasterData_bytes", 1)]
    [InlineData(false, "MasterData_bytes", 2)]
    [InlineData(false, "Script/a", 2)]
    [InlineData(false, "script/a", 0)]
    public void The_kind_of_file_decides_the_type(bool isAssetBundle, string loadPath, int type) =>
        Assert.Equal(type, EncryptionStrengthDirector.DecideStrength(isAssetBundle, loadPath));
}
