namespace Game;

/// <summary>A role that the person can be dressed for, with what is worn there.</summary>
public sealed class CostumeJobCellView : Component
{
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] CustomButton selectButton = null!;
    [Wired] Text nameText = null!;
    [Wired] Node frameObject = null!;

    readonly ImageLoader imageLoader = new();
    CostumeType role;
    long worn;

    public void SetData(CostumeChangeModel model, CostumeType role)
    {
        this.role = role;
        Node.Visible = model.Roles.Contains(role);
        frameObject.Visible = role == model.Role;
        nameText.Value = role switch
        {
            CostumeType.Cook when model.Job == JobType.MainCook => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_COOK,
            CostumeType.Cook => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_SUB_COOK,
            CostumeType.Staff => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_STAFF,
            _ => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_CUSTOMER,
        };
        if (Node.Visible) Wear(model.GetWorn(role));
    }

    protected override void OnCreate() => selectButton.OnClick(() => Above<CostumeChangePresenter>()!.SelectRole(role));

    /// <summary>Another costume is put on with a little hop.</summary>
    void Wear(long costumeId)
    {
        if (worn == costumeId) return;
        worn = costumeId;
        costumeIcon.SetIconData(costumeId, imageLoader);
        costumeIcon.Node.Scale = new(0.8f);
        costumeIcon.Node.ScaleTo(1, 0.25f, Ease.OutBack);
    }
}
