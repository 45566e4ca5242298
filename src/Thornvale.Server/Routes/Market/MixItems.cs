using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Market;

/// <summary>Makes better things of simple ones.</summary>
sealed class MixItems(Purse purse, Prizes prizes) : Route<MixItemsMessage.Request>
{
    protected override void Handle(PlayerRequest player, MixItemsMessage.Request request)
    {
        var recipe = player.Config.MixersConfig.GetConfig(request.MixId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "Nobody knows this recipe.");
        if (request.SelectedBatches < 1) throw new RequestRefused(ServerError.BAD_REQUEST, "That makes nothing.");
        purse.Pay(player, recipe.InputItem.Name, For(recipe.InputItem.Amount));
        purse.Pay(player, recipe.Price.CurrencyItem, For(recipe.Price.Cost));
        prizes.Give(player, [new() { Name = recipe.OutputItem.Name, Amount = For(recipe.OutputItem.Amount) }]);

        int For(int amount) => (long)amount * request.SelectedBatches is <= int.MaxValue and var all
            ? (int)all
            : throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "Nobody has so much.");
    }
}
