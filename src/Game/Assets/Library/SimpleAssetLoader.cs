namespace Game;

/// <summary>Reads, checks and deciphers stored files. Works on any thread.</summary>
sealed class SimpleAssetLoader(EncryptorResolver resolver)
{
    /// <summary>The checked and deciphered content of a stored file.</summary>
    public byte[] LoadBytes(string storePath, CatalogItem item)
    {
        if (!Platform.Files.Exists(storePath))
            throw new AssetFileBrokenException("ファイルがありません。", storePath, item);
        if (Platform.Files.Size(storePath) != item.Size)
            throw new AssetFileBrokenException("アセットのファイルサイズがカタログと一致しませんでした。", storePath, item);

        var bytes = Platform.Files.Read(storePath);
        if (RuntimeUtility.BytesToMd5(bytes) != item.Hash)
            throw new AssetFileBrokenException("アセットのハッシュがカタログと一致しませんでした。", storePath, item);
        return resolver.GetEncryptor(item.EncryptionType).Decrypt(bytes);
    }

    /// <summary>A whole file that this program cannot decode is no damaged download: its error passes on, and the file stays.</summary>
    /// <param name="type">What is decoded right away; null decodes nothing.</param>
    /// <param name="find">Answers what a template names.</param>
    public AssetFile LoadAssetBundle(string storePath, CatalogItem item, Type? type, Func<string, Type, object?> find)
    {
        var bytes = LoadBytes(storePath, item);
        AssetFile file;
        try
        {
            file = AssetFile.Open(bytes, find);
        }
        catch (InvalidDataException failure)
        {
            throw new AssetFileBrokenException(failure.Message, storePath, item, failure);
        }
        try
        {
            if (type is not null) file.Load(item.AssetPath, type);
            return file;
        }
        catch
        {
            file.Close();
            throw;
        }
    }
}
