namespace Thornvale.Server.Routes.Heroes;

/// <summary>Awakens a hero by one more step, which must not be more than his ascension. Or tells what that costs.</summary>
sealed class AwakenHero(HeroRecords heroes, Purse purse) : Route<CreatureAwakeningMessage.Request, CreatureAwakeningMessage.Response>
{
    protected override CreatureAwakeningMessage.Response Handle(PlayerRequest player, CreatureAwakeningMessage.Request request)
    {
        var hero = player.State.HeroCollection.GetItem(request.Id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var cost = player.Config.AwakeningCostConfig.GetCostFor(hero) ?? throw new RequestRefused(ServerError.LIMIT_REACHED, "This hero is wide awake.");
        List<GameItem> dust =
        [
            new() { Name = cost.GetStarDustName(hero.Color), Amount = cost.StarDust },
            new() { Name = cost.GetMoonDustName(), Amount = cost.MoonDust },
        ];
        if (request.PredictOnly) return new() { Cost = dust };
        if (hero.Awakening >= hero.Ascension) throw new RequestRefused(ServerError.NOT_ALLOWED, "This hero must ascend first.");
        foreach (var item in dust) purse.Pay(player, item.Name, item.Amount);
        heroes.Change(player, hero.Id, changed => changed.Awakening++);
        if (!player.State.OnBoardProgress.IsCompleted(ContentType.AWAKENING)) // whoever has done it needs no lesson
            player.Change(s => s.OnBoardProgress).SetTmpProgress(ContentType.AWAKENING, OnBoardProgress.COMPLETE_AWAKE);
        return new() { Cost = dust };
    }
}

/// <summary>Tells what each awakening gives a hero.</summary>
sealed class GetAwakeningBonuses(HeroRecords heroes) : Route<CreatureAwakeningStatModificationsMessage.Request, CreatureAwakeningStatModificationsMessage.Response>
{
    protected override CreatureAwakeningStatModificationsMessage.Response Handle(PlayerRequest player, CreatureAwakeningStatModificationsMessage.Request request) =>
        new() { StatModifications = Of(player, heroes, player.State.HeroCollection.GetItem(request.Id)?.Rarity) };

    public static List<AwakeningStatModifier> Of(PlayerRequest player, HeroRecords heroes, CreatureRarity? rarity) => rarity is not { } known
        ? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such hero.")
        : [.. player.Config.AwakeningCostConfig.GetValueOrDefault(known, []).Select(_ => new AwakeningStatModifier { Modifiers = [.. heroes.GetAwakening(1)] })];
}

/// <summary>The same for a hero whom the player may not know yet.</summary>
sealed class GetAwakeningBonusesOfKind(HeroRecords heroes)
    : Route<LexiconCreatureAwakeningStatModificationsMessage.Request, LexiconCreatureAwakeningStatModificationsMessage.Response>
{
    protected override LexiconCreatureAwakeningStatModificationsMessage.Response Handle(PlayerRequest player,
        LexiconCreatureAwakeningStatModificationsMessage.Request request) =>
        new() { StatModifications = GetAwakeningBonuses.Of(player, heroes, player.Config.CreaturesConfig.GetCreatureConfig(request.Id)?.Rarity) };
}
