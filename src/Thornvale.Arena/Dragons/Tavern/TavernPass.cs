using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Arena.Dragons;

/// <summary>The way to the tavern's pass. It is not always sold.</summary>
public sealed class TavernPass(DragonsTavernService tavern, ShopWindowHelper offers)
{
    public bool Active => tavern.PassStatusAndTime.Active;
    public bool CanBuy => !Active && tavern.TavernPassPromotion is { } promotion && offers.CanShow(promotion);

    /// <summary>Players see what it brings as long as they can have it.</summary>
    public bool IsShown => Active || CanBuy;

    public Task Buy() => CanBuy ? offers.Show(tavern.TavernPassPromotion!, ShopBuySource.DragonsTavern) : Task.CompletedTask;
}
