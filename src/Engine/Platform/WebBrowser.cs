namespace Engine;

/// <summary>Lets only addresses of the web through to what opens them.</summary>
sealed class WebBrowser(Action<string> open) : IBrowser
{
    public bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning("An address that is not of the web has not been opened.");
            return false;
        }
        open(uri.AbsoluteUri);
        return true;
    }
}
