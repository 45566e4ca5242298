namespace Thornvale.Core.Rules.Guilds;

/// <summary>What it costs to repeat a fight against the titan without fighting: the player is shown it, and the server takes it.</summary>
public sealed class GuildTitanDuplicationDetails
{
    /// <summary>With one of these the base price is free.</summary>
    public const string FreeItem = "titan_duplication";
    const string Gems = "gold";

    /// <param name="freeAllowed">The feature that makes repeats free is on.</param>
    public GuildTitanDuplicationDetails(Gamestate player, GameConfig config, RaidBoss titan, TitanFightSummary fight, bool freeAllowed)
    {
        var (items, rules) = (player.GameItems, config.TitanSwipeConfig);
        DuplicateTitanCost Cost(string item, int needed) => new(item, items.GetAmount(item), needed);

        (BattleId, PreviousDamage, NeededItems) = (fight.BattleId, fight.TitanReceiveDamage, fight.UsedBoosters);
        RegenerationCost = Cost(TitanExhaustion.Apple,
            config.TitansConfig.GetRegenerationCost(player.HeroCollection.GetCreaturesWithIds(fight.PlayerHeroes.Select(hero => hero.Creature.HeroId))));
        BoostersCosts = [.. fight.UsedBoosters.Select(booster => Cost(booster.Key, booster.Value))];
        var keys = titan.BattleConfig.GetPrice();
        KeyCost = Cost(keys.CurrencyItem, keys.Cost);
        FreeRepeats = freeAllowed ? items.GetAmount(FreeItem) : 0;

        var fruit = rules.ApplesPerHC == 0 ? 0 : RegenerationCost.Missing / rules.ApplesPerHC;
        NoItemsFeeCost = Cost(Gems, fruit + BoostersCosts.Sum(booster => booster.Missing * rules.BoostersPerHC.GetValueOrDefault(booster.ItemName)));
        BaseDuplicateCost = new(Gems, Math.Max(0, NoItemsFeeCost.Owned - NoItemsFeeCost.Needed), rules.TitanSkipHCPricesPerRank.ElementAtOrDefault(titan.Rank));
        TotalDuplicateCost = Cost(Gems, NoItemsFeeCost.Needed + BaseDuplicateCost.Needed);
    }

    public string BattleId { get; }
    public long PreviousDamage { get; }

    /// <summary>The boosters of the fight.</summary>
    public IReadOnlyDictionary<string, int> NeededItems { get; }

    /// <summary>In gems, for the apples and boosters that the player lacks.</summary>
    public DuplicateTitanCost NoItemsFeeCost { get; }
    public DuplicateTitanCost KeyCost { get; }

    /// <summary>In gems, by the titan's rank; out of what the fee leaves.</summary>
    public DuplicateTitanCost BaseDuplicateCost { get; }
    public DuplicateTitanCost TotalDuplicateCost { get; }
    public DuplicateTitanCost RegenerationCost { get; }
    public IReadOnlyList<DuplicateTitanCost> BoostersCosts { get; }

    /// <summary>How many fights the player can repeat without the base price.</summary>
    public int FreeRepeats { get; }
    public bool IsFree => FreeRepeats > 0;

    /// <summary>In gems, all together.</summary>
    public int Price => IsFree ? NoItemsFeeCost.Needed : TotalDuplicateCost.Needed;

    public IReadOnlyDictionary<string, int> MissingItems => BoostersCosts.Prepend(RegenerationCost)
        .Where(cost => !cost.Fulfilled).ToDictionary(cost => cost.ItemName, cost => cost.Missing);

    /// <summary>The gems suffice. Keys can't be bought with them.</summary>
    public bool AllRequirementsFulfilled => Price <= TotalDuplicateCost.Owned;
}
