namespace Thornvale.Server.Routes.Heroes;

/// <summary>
/// A hero at his top level wins another star from as many heroes of his own stars, or meals, as he has stars. Or the player only
/// wants to know what would come of it.
/// </summary>
sealed class AscendHero(HeroRecords records, Farewells farewells, Purse purse) : Route<CreatureAscensionMessage.Request, CreatureAscensionMessage.Response>
{
    protected override CreatureAscensionMessage.Response Handle(PlayerRequest player, CreatureAscensionMessage.Request request)
    {
        var hero = player.State.HeroCollection.GetItem(request.Id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var (others, levels) = (Farewells.Check(player, request.Creatures, hero.Id), player.Config.AscensionMaxLevelConfig);
        if (hero.Ascension >= levels.GetMaxAscension()) throw new RequestRefused(ServerError.LIMIT_REACHED, "This hero has all stars.");
        if (hero.Level < levels.GetMaxLevelForAscension(hero.Ascension)) throw new RequestRefused(ServerError.NOT_ALLOWED, "This hero has more to learn first.");
        if (request.AscensionItems < 0 || others.Length + request.AscensionItems > hero.Ascension
            || Array.Exists(others, other => other.Ascension != hero.Ascension))
            throw new RequestRefused(ServerError.BAD_REQUEST, "They don't suit this hero.");
        var cost = (others.Length + request.AscensionItems) * Farewells.GetFee(player, hero.Ascension);
        if (request.PredictOnly) return new() { CoinCost = cost, Creature = records.Predict(player, hero, higher => higher.Ascension++) };

        if (others.Length + request.AscensionItems < hero.Ascension) throw new RequestRefused(ServerError.BAD_REQUEST, "A star needs more than that.");
        purse.Pay(player, "coin", cost);
        if (request.AscensionItems > 0) purse.Pay(player, FoodFor(player, hero.Ascension), request.AscensionItems);
        farewells.GiveUp(player, others);
        player.Withdraw<AscensionHeroNotificationDetails>(news => news.HeroId == hero.Id);
        return new() { CoinCost = cost, Creature = records.Change(player, hero.Id, higher => higher.Ascension++) };
    }

    static string FoodFor(PlayerRequest player, int ascension) => player.Config.ascensionItemsConfig.Find(food => food.Ascension == ascension)?.Name
        ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such food.");
}
