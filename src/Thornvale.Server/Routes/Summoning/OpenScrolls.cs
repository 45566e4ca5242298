using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Summoning;

namespace Thornvale.Server.Routes.Summoning;

/// <summary>Opens one scroll that the player has, or ten.</summary>
sealed class OpenScrolls(Purse purse, Summons summons) : Route<OpenScrollsMessage.Request, OpenScrollsMessage.Response>
{
    const int Many = 10;

    protected override OpenScrollsMessage.Response Handle(PlayerRequest player, OpenScrollsMessage.Request request)
    {
        var scroll = Find(player, request.ScrollId);
        if (request.Amount != 1 && (request.Amount != Many || scroll.DisableOpenMultipleScrolls))
            throw new RequestRefused(ServerError.BAD_REQUEST, "These scrolls are not opened in such a number.");
        purse.Pay(player, scroll.OpenCost.CurrencyItem, scroll.OpenCost.Cost * request.Amount);
        return summons.Open(player, request.ScrollId, request.Amount, new OpenScrollsMessage.Response());
    }

    internal static ScrollConfig Find(PlayerRequest player, string scrollId) =>
        player.Config.ScrollsConfig.Get(scrollId) is { ScrollId: not null, Visibility: not ScrollVisibility.HIDDEN } scroll
        ? scroll : throw new RequestRefused(ServerError.NOT_FOUND, "The altar does not know this scroll.");
}

/// <summary>Sells a scroll and opens it at once.</summary>
sealed class BuyAndOpenScroll(Purse purse, Summons summons) : Route<BuyAndOpenScrollMessage.Request, BuyAndOpenScrollMessage.Response>
{
    protected override BuyAndOpenScrollMessage.Response Handle(PlayerRequest player, BuyAndOpenScrollMessage.Request request)
    {
        var scroll = OpenScrolls.Find(player, request.ScrollId);
        if (scroll.BuyCost.Cost <= 0) throw new RequestRefused(ServerError.NOT_ALLOWED, "Nobody sells this scroll.");
        purse.Pay(player, scroll.BuyCost);
        return summons.Open(player, request.ScrollId, 1, new BuyAndOpenScrollMessage.Response());
    }
}

/// <summary>Tells who can come out of scrolls.</summary>
sealed class ScrollPotentialHeroes : Route<GetScrollPotentialHeroesMessage.Request, GetScrollPotentialHeroesMessage.Response>
{
    protected override GetScrollPotentialHeroesMessage.Response Handle(PlayerRequest player, GetScrollPotentialHeroesMessage.Request request) => new()
    {
        Rewards = request.Scrolls.Distinct().Where(player.Config.ScrollsConfig.Exists).ToDictionary(scroll => scroll, scroll => player.Config.GetPool(scroll)
            .Where(hero => player.Config.ScrollsConfig.Get(scroll).HeroesProbabilities?.GetValueOrDefault(hero.Rarity) > 0).Select(hero => hero.CreatureConfigId).ToList()),
    };
}

/// <summary>Closes the choice that a blessed scroll has opened, with the legend whom the player wants.</summary>
sealed class ConfirmSelection(Summons summons) : Route<SelectHeroFromBlessingMessage.Request, SelectHeroFromBlessingMessage.Response>
{
    protected override SelectHeroFromBlessingMessage.Response Handle(PlayerRequest player, SelectHeroFromBlessingMessage.Request request)
    {
        if (player.State.RunningProcesses.GetItem(request.ProcessId)?.Data is not Core.Model.State.HeroSummonSelectionLongRunningProcessData choice)
            throw new RequestRefused(ServerError.NOT_FOUND, "This choice has been made.");
        if (choice.HeroesToSelect.ElementAtOrDefault(request.SelectedHero) is not { } hero) throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody stands there.");
        player.RemoveItem(s => s.RunningProcesses, request.ProcessId);
        Wishes.Fulfil(player, hero);
        return new() { Rewards = summons.Give(player, [hero]) };
    }
}
