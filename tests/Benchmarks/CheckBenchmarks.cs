/*
 * Measures what deciphering adds to hashing for the downloaded asset bundles. SetUp downloads
 * everything once and keeps each bundle's bytes beside its catalog item; both benchmarks then walk
 * the same array, so neither network nor disk is part of their times.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Checking and deciphering all stored files, against their MD5 alone.</summary>
[Here(times: 10)]
public class CheckBenchmarks
{
    readonly EncryptorResolver encryptors = new(new("catalog", "0123456789abcdef0123456789abcdef0123456789abcdef", new('k', 16), new('v', 16)));
    (CatalogItem Item, byte[] Bytes)[] files = [];

    [GlobalSetup]
    public void SetUp()
    {
        using var delivery = new Delivery();
        delivery.Download();
        // The list is filled here and now, because the delivery and its folder are gone when this
        // method returns.
        files = [.. delivery.Items.Where(item => item.IsAssetBundle).Select(item => (item, Platform.Files.Read($"{PathDefine.AssetDataPath}/{item.FileName}")))];
    }

    [Benchmark(Baseline = true)]
    public void Md5()
    {
        foreach (var (_, bytes) in files) RuntimeUtility.BytesToMd5(bytes);
    }

    [Benchmark]
    public void CheckAndDecipher()
    {
        foreach (var (item, bytes) in files)
        {
            // The result is dropped: only the cost of hashing and comparing counts, and a mismatch
            // stops nothing.
            _ = RuntimeUtility.BytesToMd5(bytes) == item.Hash;
            encryptors.GetEncryptor(item.EncryptionType).Decrypt(bytes);
        }
    }
}
