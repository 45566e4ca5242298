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
        Rewards = request.Scrolls.Distinct().Where(player.Config.ScrollsConfig.Exists)
            .ToDictionary(scroll => scroll, scroll => HeroesOf(player.Config, scroll)),
    };

    static List<string> HeroesOf(GameConfig config, string scroll)
    {
        var chances = config.ScrollsConfig.Get(scroll).HeroesProbabilities;
        return [.. config.GetPool(scroll).Where(hero => chances?.GetValueOrDefault(hero.Rarity) > 0).Select(hero => hero.CreatureConfigId)];
    }
}

/// <summary>Closes the choice that a blessed scroll has opened, with the legend whom the player wants.</summary>
sealed class ConfirmSelection(Summons summons) : Route<SelectHeroFromBlessingMessage.Request, SelectHeroFromBlessingMessage.Response>
{
    protected override SelectHeroFromBlessingMessage.Response Handle(PlayerRequest player, SelectHeroFromBlessingMessage.Request request)
    {
        if (player.State.RunningProcesses.GetItem(request.ProcessId)?.Data is not HeroSummonSelectionLongRunningProcessData choice)
            throw new RequestRefused(ServerError.NOT_FOUND, "This choice has been made.");
        if (choice.HeroesToSelect.ElementAtOrDefault(request.SelectedHero) is not { } hero)
            throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody stands there.");
        player.RemoveItem(s => s.RunningProcesses, request.ProcessId);
        Wishes.Fulfil(player, hero);
        return new() { Rewards = summons.Give(player, [hero]) };
    }
}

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

/// <summary>Calls one of the heroes of a season.</summary>
sealed class SummonSpecialGacha(Purse purse, Summons summons) : Route<SummonSpecialGachaMessage.Request, SummonSpecialGachaMessage.Response>
{
    protected override SummonSpecialGachaMessage.Response Handle(PlayerRequest player, SummonSpecialGachaMessage.Request request)
    {
        var summon = SpecialSummons.All(player.Config, player.State).FirstOrDefault(summon => summon.Id == request.GachaId && summon.Runs(player.Now))
            ?? throw new RequestRefused(ServerError.NOT_ALLOWED, "These guests have moved on.");
        purse.Pay(player, summon.OpenCost);
        return summons.OpenSpecial(player, summon);
    }
}

/// <summary>The player knows what the new season brings.</summary>
sealed class SpecialGachaSeen : Route<SpecialGachaSeenMessage.Request>
{
    protected override void Handle(PlayerRequest player, SpecialGachaSeenMessage.Request request)
    {
        if (SpecialSummons.All(player.Config, player.State).All(summon => summon.Id != request.GachaId))
            throw new RequestRefused(ServerError.NOT_FOUND, "There are no such guests.");
        var running = SpecialSummons.All(player.Config, player.State).Select(summon => summon.Id).ToArray();
        player.Change(nameof(Gamestate.SpecialGachasSeen));
        player.State.SpecialGachasSeen = [.. player.State.SpecialGachasSeen.Where(running.Contains).Append(request.GachaId).Distinct()];
    }
}
