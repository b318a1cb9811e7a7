namespace Gallery;

/// <summary>Another dish each time, as a page.</summary>
public sealed class MenuConverter : ApiSetting.IConverter
{
    public string GetData(IReadOnlyList<string> data, object? param) =>
        $"<h1>きょうの おすすめ</h1><p>{data[Convert.ToInt32(param) % data.Count]}</p><p>この こたえは サーバーからでは なく、プログラムから きました。</p>";
}
