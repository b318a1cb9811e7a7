namespace Game;

/// <summary>Leads from a person to that person's wardrobe, and changes what is worn.</summary>
public sealed class CostumeChangePresenter : Component, INetWork
{
    [Wired] CostumeChangeView costumeChangeView = null!;

    readonly CostumeChangeModel model = new();

    Component INetWork.GetOwner => this;

    public async Task Initialize()
    {
        costumeChangeView.ShowPersons([]);
        costumeChangeView.HomeButtonEvent.Subscribe(_ => SceneCustomBase.Go(SceneName.HOME).Forget()).AddTo(this);
        costumeChangeView.BackEvent.Subscribe(_ => costumeChangeView.ShowPersons(model.Persons)).AddTo(this);
        costumeChangeView.CharacterSelectEvent.Subscribe(person => Refresh(() => model.SelectPerson(person))).AddTo(this);
        costumeChangeView.CountrySelectEvent.Subscribe(country => Refresh(() => model.SelectCountry(country))).AddTo(this);
        costumeChangeView.JobSelectEvent.Subscribe(role => Refresh(() => model.Role = role)).AddTo(this);
        costumeChangeView.CostumeSelectEvent.Subscribe(costume => ChangeCostume(costume).Forget()).AddTo(this);

        var repository = new CostumeListRepository(this);
        await repository.ApiCostumeList();
        if (repository.IsError()) return;
        model.SetCostumes(repository.Action.SuCostume ?? []);
        costumeChangeView.ShowPersons(model.Persons);
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE001A);
        if (costumeChangeView.IsWardrobe) costumeChangeView.ShowPersons(model.Persons);
        else SceneCustomBase.Go(SceneName.HOME).Forget();
    }

    void Refresh(Action select)
    {
        select();
        costumeChangeView.ShowWardrobe(model);
    }

    /// <summary>Built at the tap, the request keeps what was changed a moment ago.</summary>
    async Task ChangeCostume(long costumeId)
    {
        await new CostumeChangeRepository(this).ApiCostumeChange(model.Change(costumeId));
        costumeChangeView.ShowWardrobe(model);
    }
}
