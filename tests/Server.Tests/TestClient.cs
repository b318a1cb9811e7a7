/*
 * Sends typed requests to a running server over HTTP and keeps a mirror of the player state from
 * the replies. Ask and Refused judge the outcome of Try, which stamps a request, posts it through
 * Send and folds a successful reply into State. Begin creates a profile and continues in LogIn,
 * which sets the token, the asset version and the first full State for later requests. Post and
 * Get go around all this and leave State alone.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;

namespace Server.Tests;

/// <summary>A player's program without screens: it sends requests and keeps its copy of the player state.</summary>
sealed class TestClient(string address, string signingKey, string? forwardedFor = null) : IDisposable
{
    readonly HttpClient http = new() { DefaultRequestHeaders = { { "X-Forwarded-For", forwardedFor } } };
    int assetVersion;

    /// <summary>Where the server answers; it may come back at another address.</summary>
    public string Address { get; set; } = address;

    public UserData State { get; } = new();

    public string Uuid { get; private set; } = "";

    public string DisplayId { get; private set; } = "";

    /// <summary>
    /// The key is a parameter, so a caller can also sign with a key other than the client's own.
    /// The signature is the lower-case hex of a SHA-512 hash over the ASCII text
    /// "nonce=...&amp;secret=...".
    /// </summary>
    public static UserCreateRequest Sign(string nonce, string key) => new()
    {
        Nonce = nonce,
        Signature = Convert.ToHexStringLower(SHA512.HashData(Encoding.ASCII.GetBytes($"nonce={nonce}&secret={key}"))),
        PlatformType = 1,
    };

    /// <summary>The state with its arrays in an order of their own; closed orders are nobody's concern.</summary>
    public static string Describe(UserData state)
    {
        // Entries are sorted as text within their own member only, while the members keep this
        // sequence. Two states thus give the same text even if their arrays are ordered
        // differently. Single objects are wrapped in an array to fit the same shape.
        IEnumerable<object?[]> members =
        [
            [state.GcUser], [state.SuUserParam], state.SuCharacter!, state.SuItem!, state.SuFood!, state.SuRestaurant!, state.SuRestaurantCooking!,
            state.SuRestaurantCharacter!, [.. state.SuMission!.Where(mission => mission.IsOpen)], state.SuStage!, state.SuEndless!, state.SuStageProgress!,
            state.SuSubscription!, state.SuCostumeEquip!, state.SuToken!, state.SuAdvertisement!,
        ];
        return string.Join('\n', members.SelectMany(member => member.Select(entry => entry!.ToString()).Order(StringComparer.Ordinal)));
    }

    /// <summary>Comes from an empty profile to the home screen.</summary>
    public async Task<TestClient> Begin()
    {
        var nonce = (await Ask(new NonceGenerateRequest())).Action!.Nonce!;
        var created = (await Ask(Sign(nonce, signingKey))).Action!;
        (Uuid, DisplayId) = (created.Uuid!, created.DisplayUserId!);
        return await LogIn(Uuid);
    }

    public async Task<TestClient> LogIn(string uuid)
    {
        Uuid = uuid;
        var login = (await Ask(new UserLoginRequest { Uuid = uuid })).Action!;
        // The token is a default header, so it goes out with each later request of this client,
        // including Post and Get.
        http.DefaultRequestHeaders.Authorization = new AuthenticationHeaderValue("Bearer", login.Token);
        DisplayId = login.DisplayUserId!;
        // Must be set before the next request, because Try stamps the field into it; until a login
        // the version is 0.
        assetVersion = login.AssetVersion;
        await Ask(new HomeFirstRequest());
        return this;
    }

    public async Task Befriend(TestClient other)
    {
        // Both clients need a DisplayId, so both must have logged in. The approval names this
        // client and is sent by the other one.
        await Ask(new FriendRequestRequest { DisplayUserId = other.DisplayId });
        await other.Ask(new FriendApprovalRequest { DisplayUserId = DisplayId });
    }

    /// <summary>Sends a request that must succeed.</summary>
    public async Task<TResponse> Ask<TResponse>(IEndpoint<TResponse> request) where TResponse : ResponseBase
    {
        var reply = await Try(request);
        return reply.Common!.ErrorCode == 0 ? reply : throw new InvalidOperationException($"{request}: {reply.Common}");
    }

    /// <summary>Sends a request that must be refused, and tells with which code.</summary>
    public async Task<int> Refused<TResponse>(IEndpoint<TResponse> request) where TResponse : ResponseBase
    {
        var reply = await Try(request);
        // A proper refusal has a code other than 0, a message that isn't empty and no user data.
        return reply is { Common: { ErrorCode: not 0, ErrorMsg.Length: > 0 }, UserData: null }
            ? reply.Common.ErrorCode
            : throw new InvalidOperationException($"{request} is no proper refusal: {reply.Common}");
    }

    public async Task<TResponse> Try<TResponse>(IEndpoint<TResponse> request) where TResponse : ResponseBase
    {
        var body = (RequestBase)request;
        // A request that already has a retry token goes out unstamped, so sending the same object
        // again repeats its token.
        if (body.RetryToken is null) body.SetRequestCommonInfo(1, assetVersion);
        var reply = await Send<TResponse>(Endpoints.PathOf(body), JsonConverter.ToJson(body));
        // A refused request returns here and leaves State as it was.
        if (reply.Common!.ErrorCode != 0) return reply;

        // The home reply replaces the whole state; other replies are merged as changes, dated by
        // the server's time in the reply.
        if (request is HomeFirstRequest) State.OverwriteFrom(reply.UserData!);
        else State.UpdateIncremental(reply.UserData, Dates.Read(reply.Common.DateTime));
        return reply;
    }

    public async Task<HttpStatusCode> Post(string path, string body, string type = "application/json")
    {
        using var reply = await http.PostAsync($"{Address}/{path}", new StringContent(body, Encoding.UTF8, type));
        return reply.StatusCode;
    }

    /// <summary>
    /// The caller owns the response and has to dispose it.
    /// </summary>
    public Task<HttpResponseMessage> Get(string path) => http.GetAsync($"{Address}/{path}");

    public async Task<TResponse> Send<TResponse>(string path, string body) where TResponse : ResponseBase
    {
        using var reply = await http.PostAsync($"{Address}/{path}?date=1", new StringContent(body, Encoding.UTF8, "application/json"));
        // A game refusal arrives with a successful HTTP status and its code in the body, so a
        // failed status throws here even under Refused.
        reply.EnsureSuccessStatusCode();
        return Wire.Read<TResponse>(await reply.Content.ReadAsByteArrayAsync())!;
    }

    public void Dispose() => http.Dispose();
}
