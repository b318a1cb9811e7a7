using System.Collections;
using System.Security.Cryptography;
using System.Text.Json;

namespace Engine;

/// <summary>All preferences in one enciphered file. The file before is kept and serves when the newest cannot be read.</summary>
sealed class PreferenceStore(IFiles files, IVault vault) : IPreferenceStore
{
    const string Place = FilePaths.Settings + "/preferences", Spare = Place + ".before", Broken = Place + ".broken";
    const string KeyName = "preferences", AsideMark = " (unreadable)";
    const int KeyBytes = 32, NonceBytes = 12, TagBytes = 16;

    static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    Dictionary<string, JsonElement>? values;
    bool isChanged;

    Dictionary<string, JsonElement> Values => values ??= Open(Place) ?? Open(Spare) ?? [];

    public bool Has(string key) => Values.ContainsKey(key);

    /// <exception cref="InvalidOperationException">The code asks for another kind of value than it has stored. The value stays.</exception>
    public T Get<T>(string key, T fallback)
    {
        if (!Values.TryGetValue(key, out var value)) return fallback;
        if (!IsKind(value.ValueKind, typeof(T))) throw new InvalidOperationException($"The preference {key} is no {typeof(T).Name}.");
        try
        {
            return value.Deserialize<T>(Json) ?? fallback;
        }
        catch (Exception e) when (e is JsonException or NotSupportedException or FormatException)
        {
            Log.Warning($"The preference {key} cannot be read and is set aside.");
            Values.Remove(key);
            Values[key + AsideMark] = value;
            isChanged = true;
            return fallback;
        }
    }

    public void Set<T>(string key, T value)
    {
        Values[key] = JsonSerializer.SerializeToElement(value, Json);
        isChanged = true;
    }

    public void Delete(string key) => isChanged |= Values.Remove(key);

    public void DeleteAll()
    {
        isChanged |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Brings all changes to the disk together.</summary>
    public void Save()
    {
        if (!isChanged) return;
        isChanged = false;
        try
        {
            var file = Encipher(JsonSerializer.SerializeToUtf8Bytes(Values));
            if (files.Exists(Place)) files.Move(Place, Spare);
            files.Write(Place, file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences cannot be saved: {e.Message}");
        }
    }

    static bool IsKind(JsonValueKind kind, Type type) => kind switch
    {
        _ when type == typeof(JsonElement) => true,
        JsonValueKind.True or JsonValueKind.False => type == typeof(bool),
        JsonValueKind.Number => type.IsPrimitive && type != typeof(bool) || type.IsEnum,
        JsonValueKind.Array => type != typeof(string) && type.IsAssignableTo(typeof(IEnumerable)) && !type.IsAssignableTo(typeof(IDictionary)),
        JsonValueKind.Object => type.IsAssignableTo(typeof(IDictionary)) || !type.IsAssignableTo(typeof(IEnumerable)) && !type.IsPrimitive,
        JsonValueKind.String => !type.IsPrimitive && (type == typeof(string) || !type.IsAssignableTo(typeof(IEnumerable))),
        _ => true,
    };

    Dictionary<string, JsonElement>? Open(string place)
    {
        if (!files.Exists(place)) return null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(Decipher(files.Read(place)));
        }
        catch (Exception e) when (e is CryptographicException or JsonException or IOException)
        {
            Log.Error($"The file {place} cannot be read and is set aside.");
            files.Move(place, Broken);
            return null;
        }
    }

    /// <summary>Nonce, tag, then the text.</summary>
    byte[] Encipher(byte[] plain)
    {
        using var cipher = new AesGcm(Key(), TagBytes);
        var file = new byte[NonceBytes + TagBytes + plain.Length];
        RandomNumberGenerator.Fill(file.AsSpan(0, NonceBytes));
        cipher.Encrypt(file.AsSpan(0, NonceBytes), plain, file.AsSpan(NonceBytes + TagBytes), file.AsSpan(NonceBytes, TagBytes));
        return file;
    }

    byte[] Decipher(byte[] file)
    {
        if (file.Length < NonceBytes + TagBytes) throw new CryptographicException("The file is too short.");
        using var cipher = new AesGcm(Key(), TagBytes);
        var plain = new byte[file.Length - NonceBytes - TagBytes];
        cipher.Decrypt(file.AsSpan(0, NonceBytes), file.AsSpan(NonceBytes + TagBytes), file.AsSpan(NonceBytes, TagBytes), plain);
        return plain;
    }

    byte[] Key()
    {
        if (vault.Get(KeyName) is { } known) return Convert.FromBase64String(known);
        var key = RandomNumberGenerator.GetBytes(KeyBytes);
        vault.Set(KeyName, Convert.ToBase64String(key));
        return key;
    }
}
