namespace Game;

/// <summary>Other players and goods that only a server could know.</summary>
static class LocalSamples
{
    public static FriendListData Friends => new()
    {
        UserFriends =
        [
            Friend("10001", 1, 0, "2020-10-30 23:00:00", "2020-10-01 01:00:00"),
            Friend("10002", 2, 1, "2020-09-01 01:00:00", "2020-10-09 20:00:00"),
            Friend("10003", 3, 2, "2020-09-02 00:00:00", "2020-10-01 22:00:00"),
            Friend("10003", 4, 3, "2020-10-30 10:00:00", "2020-10-09 13:00:00"),
        ],
        FriendNum = 4,
        SelfRequestNum = 1,
        IsNewOtherRequest = 1,
    };

    public static RankingUser[] Ranking =>
    [
        new() { Rank = 1, Name = "Top", Score = 999, IsSelf = 1 },
        new() { Rank = 2, Name = "2番目", Score = 990 },
        new() { Rank = 3, Name = "アイウエオかきくけこ", Score = 700 },
        new() { Rank = 4, Name = "ななし", Score = 660 },
        new() { Rank = 5, Name = "ユーザー", Score = 500 },
        new() { Rank = 6, Name = "ペンギン", Score = 430 },
    ];

    public static ShopStoneListData Products => new()
    {
        ShopStoneList =
        [
            Product(1, "com.q7.vok.item_001", "2020-10-30 23:00:00") with { Price = 120, StoneFree = 10, StonePurchase = 20, LimitQuantity = 99 },
            Product(2, "com.q7.vok.item_002", "2020-10-09 20:00:00") with { Price = 1000, StoneFree = 100, StonePurchase = 200 },
            Product(3, "com.q7.vok.item_003", "2020-10-01 22:00:00") with { Price = 5000, StoneFree = 250, StonePurchase = 300, IsSale = 1, BoughtQuantity = 1 },
            Product(4, "4444444", "2020-10-09 13:00:00") with { Price = 10000, StoneFree = 900, StonePurchase = 100 },
        ],
        NewBadgeList = new(),
    };

    static UserFriend Friend(string id, int number, int status, string heartsAt, string lastLogin) => new()
    {
        DisplayUserId = id, Name = $"ユーザー{number}", Status = status, EnableStaminaSendAt = heartsAt, LastLoginAt = lastLogin,
    };

    static ShopStone Product(int id, string paymentId, string start) => new()
    {
        ShopStoneId = id, Name = $"課金アイテム{id}", Description = $"課金アイテム{id}です", PaymentId = paymentId, LimitQuantity = 1,
        ViewOrder = 5 - id, StartAt = start, EndAt = "2020-10-01 01:00:00",
    };
}
