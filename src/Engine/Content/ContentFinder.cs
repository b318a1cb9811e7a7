namespace Engine;

/// <summary>Gives templates what their attributes name: values, built-in content, and for downloaded ones what "@" names mean.</summary>
sealed class ContentFinder(ContentStore store, Func<string, Type, object?>? downloaded)
{
    /// <exception cref="FormatException">Says what the text should have been.</exception>
    public object? Value(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsArray)
        {
            var element = type.GetElementType()!;
            var parts = Values.Parts(text);
            var array = Array.CreateInstance(element, parts.Length);
            for (var i = 0; i < parts.Length; i++) array.SetValue(Value(element, parts[i]), i);
            return array;
        }
        if (Values.ParserOf(type) is { } parse) return parse(text);
        if (text.Length == 0) return null;
        if (text[0] != '@') return store.Get(type, text);
        return downloaded is null
            ? throw new FormatException("a built-in name: only downloaded templates may use \"@\"")
            : downloaded(text[1..], type);
    }
}
