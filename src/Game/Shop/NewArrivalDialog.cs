using static Data.AssetAddress;

namespace Game;

/// <summary>Presents a new costume or partner, and says where the player finds it.</summary>
public sealed class NewArrivalDialog : DialogBase
{
    const float TurnSeconds = 7;

    [Wired] Image picture = null!;
    [Wired] Text titleText = null!;
    [Wired] Text nameText = null!;
    [Wired] Text placeText = null!;
    [Wired] Node radial = null!;
    [Wired] Particles confetti = null!;

    /// <summary>Whether a thing is presented by itself.</summary>
    public static bool Presents(ObjectType type) => type is ObjectType.Costume or ObjectType.Character;

    public static Task Ask(ObjectType type, long id) => DialogManager.Instance.ShowDialog<NewArrivalDialog>(
        "Home/Prefabs/Dialog/NewArrivalDialog", dialog => dialog.SetArrival(type, id));

    protected override Task Initialize()
    {
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_NEWMENU);
        radial.TurnBy(360, TurnSeconds, Ease.Linear).Loop();
        confetti.Play();
        return Task.CompletedTask;
    }

    void SetArrival(ObjectType type, long id)
    {
        var isPartner = type == ObjectType.Character;
        titleText.Value = isPartner ? StringDefine.Home.NEW_PARTNER_TITLE : StringDefine.Home.NEW_COSTUME_TITLE;
        placeText.Value = isPartner ? StringDefine.Home.NEW_PARTNER_PLACE
            : Costumes.IsForGuests(DatabaseManager.Instance.Current, id) ? StringDefine.Home.NEW_GUEST_COSTUME_PLACE : StringDefine.Home.NEW_COSTUME_PLACE;
        nameText.Value = type.GetName(id);
        var costumeId = isPartner && DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId((int)id, out var partner) ? partner.CostumeId : id;
        new ImageLoader().CacheLoad(AssetDataLoad.Address(TEXTURE_COSTUME_PATH, costumeId), picture);
    }
}
