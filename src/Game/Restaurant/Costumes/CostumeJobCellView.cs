/*
 * Shows the person dressed for one role and passes a tap on it to the presenter. SetData is called
 * for each redraw and takes everything from the model.
 */
namespace Game;

/// <summary>A role that the person can be dressed for, with what is worn there.</summary>
public sealed class CostumeJobCellView : Component
{
    [Wired] DressedPerson dressedPerson = null!;
    [Wired] CustomButton selectButton = null!;
    [Wired] Text nameText = null!;
    [Wired] Node frameObject = null!;

    CostumeType role;

    public void SetData(CostumeChangeModel model, CostumeType role)
    {
        this.role = role;
        // A role the person cannot take hides the cell, and the rest is left untouched.
        Node.Visible = model.Roles.Contains(role);
        if (!Node.Visible) return;
        frameObject.Visible = role == model.Role;
        // The cook's role has two names: a main cook is called cook, while anybody else in that
        // role is called sub cook.
        nameText.Value = role switch
        {
            CostumeType.Cook when model.Job == JobType.MainCook => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_COOK,
            CostumeType.Cook => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_SUB_COOK,
            CostumeType.Staff => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_STAFF,
            _ => StringDefine.CostumeChange.COSTUME_CHANGE_JOB_CUSTOMER,
        };
        dressedPerson.Show(model.Character, model.GetWorn(role));
    }

    protected override void OnCreate() => selectButton.OnClick(() => Above<CostumeChangePresenter>()!.SelectRole(role));
}
