namespace Game;

/// <summary>Sells the goods of the lists below it.</summary>
public interface IShop
{
    Task Buy(ShopInfo goods);
}
