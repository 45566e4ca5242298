using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Heroes;

/// <summary>Sells the next extension of the collection or of a storage.</summary>
sealed class ExpandHeroesSlots(Purse purse) : Route<HeroesSlotsExpandMessage.Request>
{
    protected override void Handle(PlayerRequest player, HeroesSlotsExpandMessage.Request request)
    {
        var (storage, heroes) = (request.StorageIndex, player.State.HeroCollection);
        if (storage < 0 || storage >= heroes.StorageCapacity.Length) throw new RequestRefused(ServerError.NOT_FOUND, "You don't have this storage.");
        var extension = player.Config.HeroesSlotsExtensionsConfig.GetNextExtension(storage, heroes.GetCapacity(storage))
            ?? throw new RequestRefused(ServerError.LIMIT_REACHED, "It can't become larger.");
        if (request.UseSoftCurrency) purse.Pay(player, "coin", extension.cost.SoftCurrency);
        else purse.Pay(player, "gold", extension.cost.HardCurrency);
        player.Change(s => s.HeroCollection).StorageCapacity = [.. heroes.StorageCapacity.Select((places, index) => index == storage ? extension.MaxSlots : places)];
    }
}
