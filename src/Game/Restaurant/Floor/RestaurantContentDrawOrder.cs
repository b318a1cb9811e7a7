namespace Game;

/// <summary>Keeps all things on the floor sorted by depth and numbers them, so that nearer ones are drawn over farther ones.</summary>
public sealed class RestaurantContentDrawOrder : Component
{
    /// <summary>Raised pieces can stand in a circle; then no order satisfies all of them.</summary>
    const int MaxRepairs = 20;

    readonly List<RestaurantContentBase> sortingList = [];
    bool isExecute;

    /// <summary>All things on the floor, the nearest first.</summary>
    internal IReadOnlyList<RestaurantContentBase> Contents => sortingList;

    /// <summary>Puts a thing in its place, also one that has moved.</summary>
    public void Register(RestaurantContentBase content)
    {
        sortingList.Remove(content);
        Insert(content);
    }

    public void Remove(RestaurantContentBase content) => sortingList.Remove(content);

    public void Clear() => sortingList.Clear();

    /// <summary>Mends the places of things that came before those they should stand behind. Called once, when all have come.</summary>
    public void SetInitialize()
    {
        for (var i = 0; i < MaxRepairs && Integrity(); i++) { }
    }

    protected override void OnLateUpdate(float dt)
    {
        if (isExecute) ApplyDrawOrder();
    }

    void Insert(RestaurantContentBase content)
    {
        var place = 0;
        while (place < sortingList.Count && !content.Volume.IsDepthFront(sortingList[place].Volume)) place++;
        sortingList.Insert(place, content);
        isExecute = true;
    }

    /// <summary>Moves all that stand behind something they belong before; false when there was nothing to move.</summary>
    bool Integrity()
    {
        var retargets = new List<RestaurantContentBase>();
        for (var i = 0; i < sortingList.Count; i++)
            for (var j = i + 1; j < sortingList.Count; j++)
                if (sortingList[j].Volume.IsDepthFront(sortingList[i].Volume) && !retargets.Contains(sortingList[j]))
                    retargets.Add(sortingList[j]);

        foreach (var content in retargets) sortingList.Remove(content);
        foreach (var content in retargets) Insert(content);
        return retargets.Count > 0;
    }

    void ApplyDrawOrder()
    {
        isExecute = false;
        var order = 0;
        for (var i = sortingList.Count - 1; i >= 0; i--)
        {
            var content = sortingList[i];
            if (content.IsInclusionByOtherContent) continue;
            content.SetDrawOrder(order);
            order += content.drawOrderRange;
        }
    }
}
