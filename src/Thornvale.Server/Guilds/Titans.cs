using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Guilds;

/// <summary>The titans of the world: one for each guild and day, by rank, and what they leave behind.</summary>
public sealed class Titans(GameWorld world)
{
    /// <summary>Nobody has done enough for a chest.</summary>
    public const int NoTier = 0;

    Economy.TitanRules Rules => world.Economy.Titans;

    public int HighestRank => Rules.Ranks - 1;
    public int LevelOf(int rank) => Rules.Level.At(rank);

    /// <summary>The rank of those whose titan has about that level.</summary>
    public int RankFor(int level) => Enumerable.Range(0, Rules.Ranks).MinBy(rank => Math.Abs(LevelOf(rank) - level));

    public RaidBoss Create(int id, int rank, long end)
    {
        var kinds = world.Config.BattleActionsConfig.Configs
            .Where(config => config.BattleType == BattleType.TITAN && config.BattleKey.Difficulty == Difficulty.NORMAL).ToArray();
        var battle = ModelJson.Read<BattleConfig>(ModelJson.Write(kinds[id % kinds.Length]))!;
        var (level, kind) = (LevelOf(rank), battle.Waves[0].Enemies[0].CreatureConfigId);
        var titan = world.Creatures.Build(kind, instanceId: -1, level, CreatureBuilder.AscensionFor(level));
        titan.Health = titan.StartHealth = titan.Health * Rules.HealthTimes;
        battle.Waves[0].Enemies = [CreatureBuilder.Describe(world.Config.CreaturesConfig.GetCreatureConfig(kind)!, level)];
        return new() { Id = id, Rank = rank, EndTimestamp = end, CreatureConfigId = kind, Titan = titan, BattleConfig = battle };
    }

    /// <summary>Damage after its death counts, too.</summary>
    public static void Add(RaidBoss titan, TitanFightSummary fight)
    {
        titan.FightHistory.SetItem(fight.BattleId, fight);
        titan.DamageReceived = (int)Math.Min(int.MaxValue, titan.DamageReceived + fight.TitanReceiveDamage);
        titan.Titan.StartHealth = Math.Max(0, titan.Titan.Health - titan.DamageReceived);
    }

    public static long DamageOf(RaidBoss titan, int player) =>
        titan.FightHistory.AllItemsEnumerable.Where(fight => fight.PlayerId == player).Sum(fight => fight.TitanReceiveDamage);

    public int OwnTier(RaidBoss titan, long damage) => Tier(Rules.OwnChests, titan, damage);
    public int GuildTier(RaidBoss titan) => Tier(Rules.GuildChests, titan, titan.DamageReceived);

    static int Tier(List<Economy.TitanChest> chests, RaidBoss titan, long damage) => 1 + chests.FindIndex(chest => damage >= LeastDamage(chest, titan));

    /// <summary>Whoever has done anything gets the last chest, if it asks for no more.</summary>
    static int LeastDamage(Economy.TitanChest chest, RaidBoss titan) => Math.Max(1, (int)((long)titan.Titan.Health * chest.Percent / 100));

    public List<RewardItem> OwnPrizes(int tier, int rank) => Prizes(Rules.OwnChests, tier, rank);
    public List<RewardItem> GuildPrizes(int tier, int rank) => Prizes(Rules.GuildChests, tier, rank);

    static List<RewardItem> Prizes(List<Economy.TitanChest> chests, int tier, int rank) =>
        tier == NoTier ? [] :
        [
            .. chests[tier - 1].Prizes
                .Select(prize => new RewardItem { Name = prize.Key, Amount = prize.Value.At(rank) })
                .Where(prize => prize.Amount > 0),
        ];

    public List<GuildTitanDamageTier> OwnTiers(RaidBoss titan) => Tiers(Rules.OwnChests, titan);
    public List<GuildTitanDamageTier> GuildTiers(RaidBoss titan) => Tiers(Rules.GuildChests, titan);

    static List<GuildTitanDamageTier> Tiers(List<Economy.TitanChest> chests, RaidBoss titan) =>
    [
        .. chests.Select((chest, index) => new GuildTitanDamageTier
        {
            Tier = index + 1,
            DamageMin = LeastDamage(chest, titan),
            DamageMax = index == 0 ? titan.Titan.Health : LeastDamage(chests[index - 1], titan) - 1,
            Rewards = Prizes(chests, index + 1, titan.Rank),
        }),
    ];

    /// <summary>The best that each rank can bring.</summary>
    public List<GuildTitanTierPotentialRewards> AllRanks() =>
    [
        .. Enumerable.Range(0, Rules.Ranks).Select(rank => new GuildTitanTierPotentialRewards
        {
            Rank = rank, Level = LevelOf(rank), Ascension = CreatureBuilder.AscensionFor(LevelOf(rank)),
            IndividualRewards = OwnPrizes(1, rank), GuildRewards = GuildPrizes(1, rank),
        }),
    ];

    /// <summary>What a fight pays at once.</summary>
    public RewardItem PayOf(RaidBoss titan) => new() { Name = "coin", Amount = world.Economy.Victory.Coins.At(titan.Titan.Level) };
}
