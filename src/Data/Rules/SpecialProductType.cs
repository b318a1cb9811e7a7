namespace Data;

public enum SpecialProductType
{
    Item = 1,
    Subscription,
}
