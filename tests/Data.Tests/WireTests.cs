using System.Reflection;
using System.Text.RegularExpressions;
using MessagePack;

namespace Data.Tests;

public sealed partial class WireTests
{
    [Fact]
    public void Every_record_is_written_with_its_own_keys_first_and_read_back_equal()
    {
        foreach (var type in Samples.Records)
        {
            var record = Samples.Of(type);
            var bytes = Wire.WriteAny(record);
            Assert.Equal(KeysInOrder(type), KeysOf(bytes));
            Assert.Equivalent(record, Read(type, bytes), strict: true);
        }
    }

    [Fact]
    public void Every_request_has_a_path_of_its_own()
    {
        var requests = typeof(RequestBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(RequestBase)));
        Assert.Equal(requests.ToHashSet(), Endpoints.All.Select(endpoint => endpoint.Request).ToHashSet());
        Assert.Distinct(Endpoints.All.Select(endpoint => endpoint.Path));
    }

    [Fact]
    public void Home_data_takes_91_bytes()
    {
        byte[] expected =
        [
            0x85, 0xaf, .. "has_star_reward"u8, 1, 0xab, .. "has_present"u8, 0, 0xb6, .. "has_new_friend_request"u8, 0,
            0xab, .. "login_bonus"u8, 0xc0, 0xb5, .. "next_login_bonus_date"u8, 0xc0,
        ];
        Assert.Equal(91, expected.Length);
        Assert.Equal(expected, Wire.Write(new HomeData { HasStarReward = 1 }));
    }

    [Theory]
    [InlineData("""{"quantity":3,"item_id":7}""", 7, 3)]
    [InlineData("""{"item_id":7,"new":{"deep":[1,{"x":null}]},"quantity":3}""", 7, 3)]
    [InlineData("""{"item_id":1,"item_id":7}""", 7, 0)]
    [InlineData("""{"Item_id":1}""", 0, 0)]
    [InlineData("{}", 0, 0)]
    public void Keys_are_matched_by_name(string json, int itemId, int quantity) =>
        Assert.Equal(new UserItem { ItemId = itemId, Quantity = quantity }, JsonConverter.FromJson<UserItem>(json));

    [Theory]
    [InlineData("""{"item_id":2147483648}""")]
    [InlineData("""{"item_id":null}""")]
    [InlineData("""{"item_id":"7"}""")]
    [InlineData("""{"item_id":1.5}""")]
    [InlineData("""{"item_id":7""")]
    [InlineData("""{"item_id":7} 8""")]
    [InlineData("""{"\ud800":7}""")]
    [InlineData("[]")]
    [InlineData("7")]
    [InlineData("")]
    public void Unfit_text_is_a_read_error(string json) =>
        Assert.Throws<WireException>(() => JsonConverter.FromJson<UserItem>(json));

    [Fact]
    public void Deep_nesting_is_a_read_error()
    {
        var json = "{\"x\":" + new string('[', 1000) + new string(']', 1000) + "}";
        Assert.Throws<WireException>(() => JsonConverter.FromJson<UserItem>(json));
    }

    [Fact]
    public void A_reply_cut_short_is_a_read_error()
    {
        var bytes = Wire.Write(Samples.Of(typeof(HomeResponse)) as HomeResponse);
        for (var length = 0; length < bytes.Length; length += 13)
            Assert.Throws<WireException>(() => Wire.Read<HomeResponse>(bytes.AsMemory(0, length)));
        Assert.Null(Wire.Read<HomeResponse>(new byte[] { 0xc0 }));
    }

    [Fact]
    public void A_request_body_lists_its_own_keys_first()
    {
        var request = new MissionCancelRequest
        {
            CountryId = 2,
            MissionId = 20001,
            MethodType = 3,
            VersionInfo = new() { AppVersion = "12", AssetVersion = 34 },
            RetryToken = "ab",
        };
        Assert.Equal(
            """{"country_id":2,"mission_id":20001,"method_type":3,"version_info":{"app_version":"12","asset_version":34},"retry_token":"ab"}""",
            JsonConverter.ToJson(request));
        Assert.Equal(
            """{"ids":null,"order_type":0,"version_info":null,"retry_token":null}""",
            JsonConverter.ToJson(new PresentReceiveRequest()));
    }

    [Fact]
    public void Any_text_survives_the_way_through_json()
    {
        var user = new CommonUser { Name = "「\"」\n\u0001 \\ 😀 <b>&</b>", FriendNumMax = -33 };
        var json = JsonConverter.ToJson(user);
        Assert.Contains("「", json);
        Assert.Equal(user, JsonConverter.FromJson<CommonUser>(json));
    }

    [Fact]
    public void Records_with_secrets_print_only_their_name()
    {
        foreach (var type in new[] { typeof(UserLoginRequest), typeof(UserLoginResponse), typeof(UserLoginData), typeof(UserAccountTransfer) })
            Assert.Equal(type.Name, Samples.Of(type).ToString());
    }

    /// <summary>Keys that were misspelt when they were first written stay as they are.</summary>
    static readonly Dictionary<(Type, string), string> MisspeltKeys = new()
    {
        [(typeof(GimmickMaster), nameof(GimmickMaster.GimmickType))] = "gimmicl_type",
        [(typeof(SkillMaster), nameof(SkillMaster.GaugeAddPoint))] = "gause_add_point",
    };

    static IEnumerable<string> KeysInOrder(Type type)
    {
        for (; type != typeof(object); type = type.BaseType!)
        {
            foreach (var field in Samples.FieldsOf(type).Where(field => field.DeclaringType == type))
                yield return MisspeltKeys.GetValueOrDefault((type, field.Name)) ?? Capital.Replace(field.Name, "_$0").ToLowerInvariant();
        }
    }

    static List<string> KeysOf(byte[] bytes)
    {
        var reader = new MessagePackReader(bytes);
        List<string> keys = [];
        for (var left = reader.ReadMapHeader(); left > 0; left--)
        {
            keys.Add(reader.ReadString()!);
            reader.Skip();
        }

        return keys;
    }

    static object? Read(Type type, byte[] bytes) =>
        typeof(Wire).GetMethod(nameof(Wire.Read))!.MakeGenericMethod(type).Invoke(null, [new ReadOnlyMemory<byte>(bytes)]);

    [GeneratedRegex("(?<=[a-z0-9])[A-Z]")]
    static partial Regex Capital { get; }
}
