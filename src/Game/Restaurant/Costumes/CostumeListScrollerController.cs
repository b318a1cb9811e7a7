namespace Game;

/// <summary>The costumes for one person, country and role, two in a row.</summary>
public sealed class CostumeListScrollerController : ChoiceList<CostumeListRow, CostumeOffer>
{
    protected override int Columns => 2;

    protected override void SetData(CostumeListRow view, int dataIndex) => view.SetData(Items, dataIndex, ImageLoader, Choose);
}

/// <summary>Two costumes side by side.</summary>
public sealed class CostumeListRow : ChoiceRow<CostumeListView, CostumeOffer>;

/// <summary>A costume that can be put on, or taken off.</summary>
public sealed record CostumeOffer(CostumeMaster Costume, bool IsWorn);

/// <summary>A costume; the one that is worn has a frame.</summary>
public sealed class CostumeListView : Component, IChoiceCell<CostumeOffer>
{
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] Node frameObject = null!;
    [Wired] CustomButton selectButton = null!;

    CostumeOffer? offer;
    Action<CostumeOffer> choose = null!;

    public void SetData(CostumeOffer? offer, ImageLoader imageLoader, Action<CostumeOffer> choose)
    {
        (this.offer, this.choose) = (offer, choose);
        selectButton.Node.Visible = offer is not null;
        if (offer is null) return;
        nameText.Value = offer.Costume.Name ?? "";
        frameObject.Visible = offer.IsWorn;
        costumeIcon.SetIconData(offer.Costume.CostumeId, imageLoader);
    }

    protected override void OnCreate() => selectButton.OnClick(() => choose(offer!));
}
