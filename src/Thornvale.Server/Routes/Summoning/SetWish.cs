using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Notes for whom the player hopes. Each new wish is paid and begins its own count; to give one up costs nothing.</summary>
sealed class SetWish(Purse purse) : Route<WishlistSetHeroMessage.Request>
{
    protected override void Handle(PlayerRequest player, WishlistSetHeroMessage.Request request)
    {
        var wish = player.State.Wishlist;
        if (request.WishlistHero == (wish.SelectedHeroes.FirstOrDefault() ?? "")) return;
        if (request.WishlistHero.Length > 0)
        {
            if (player.Config.GameItemsConfig.GetType(request.WishlistHero) is not { Category: GameItemCategory.HERO, IsInLottery: true } ||
                player.Config.CreaturesConfig.GetCreatureConfig(request.WishlistHero) is not { } hero
                    || !player.Config.WishlistConfig.Prices.TryGetValue(hero.Rarity, out var price))
                throw new RequestRefused(ServerError.BAD_REQUEST, "No scroll can call this hero.");
            purse.Pay(player, price);
        }
        wish = player.Change(s => s.Wishlist);
        (wish.SelectedHeroes, wish.UnsuccessfulTries) = (request.WishlistHero.Length > 0 ? [request.WishlistHero] : [], 0);
    }
}
