namespace Gallery;

/// <summary>Asks one address, with little patience for servers that say nothing.</summary>
sealed class AddressAccess : WebAccess
{
    const float Patience = 10;

    public AddressAccess(string url, IAccessLoader loader) : base(loader) => Url = url;

    protected override HttpRequest CreateWebRequest(string url) => base.CreateWebRequest(url) with { Limit = Patience };
}
