using Thornvale.Core.Net.Routes;

namespace Thornvale.Combat.Engine;

/// <summary>What requests, summaries and reports say of a finished battle. Everything comes in the order in which the creatures joined.</summary>
public static class BattleStatsHelper
{
    static readonly TileColor[] TileColors = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];

    static IEnumerable<BattleCreatureFightData> Heroes(BattlefieldStats stats) =>
        stats.CreaturesStats.Creatures.Values.Where(data => data is { Team: BattleTeam.HEROES, Type: BattleInvokerType.CREATURE });

    static IEnumerable<BattleCreatureFightData> Enemies(BattlefieldStats stats) =>
        stats.CreaturesStats.Creatures.Values.Where(data => data.Team == BattleTeam.ENEMIES);

    /// <summary>What every battle reports at its end.</summary>
    public static T Report<T>(this T request, string battleId, BattlefieldStats stats) where T : FinishedBattleRequest
    {
        request.BattleId = battleId;
        request.SkillsUsed = GetHeroesSkillCount(stats);
        request.DragonSkillsUsed = GetDragonSkillCount(stats);
        request.MatchedTiles = GetMatchedTiles(stats);
        request.MatchedTilesByFaction = GetMatchedTilesByFaction(stats);
        request.KilledEnemies = GetEnemiesKilledSortedByColorAndSize(stats);
        request.CreaturesFightData = GetCreaturesFightData(stats);
        return request;
    }

    public static T Report<T>(this T request, string battleId, IBattlefield battlefield, BattleStatus result, int seconds, int turns)
        where T : FinishedAdventureRequest
    {
        var stats = battlefield.Stats;
        request.SurvivedHeroes = GetSurvivedHeroes(stats);
        request.BattleResult = result;
        request.PercentOfEnemiesHealthLeft = GetPercentOfHealthLeft(battlefield.EnemyTeam);
        request.DamageReceived = GetEnemyDamageReceivedPerCreature(stats);
        request.TimeElapsed = seconds;
        request.Turns = turns;
        request.AutoEnabled = stats.Autoplay;
        return request.Report(battleId, stats);
    }

    public static List<FinishBattleMessage.CreatureFightData> GetCreaturesFightData(BattlefieldStats stats) =>
    [
        .. stats.CreaturesStats.Creatures.Values.Select(data => new FinishBattleMessage.CreatureFightData
        {
            HeroId = data.Id,
            HeroColor = data.Color,
            Faction = data.Faction,
            DealtDamage = data.GetTotalDealtDamage(),
            ReceiveDamage = data.GetTotalReceiveDamage(),
            Healed = data.GetTotalHealApplied(),
            Alive = data.GetAliveStatusAfterBattleEnd(),
            ManaGained = data is { Team: BattleTeam.HEROES, Type: BattleInvokerType.CREATURE } ? data.GetTotalManaGainByBlock() : 0,
            ManaAddedBySourceTypes = data.ManaAddedBySourceTypes,
            SkillUsed = (uint)data.SkillUsed,
            AddedTimedEffectsTo = data.AddedTimedEffectsTo,
            RemovedTimedEffectsTo = data.RemovedTimedEffectsTo,
            AddedTimedEffectsBy = data.AddedTimedEffectsBy,
            RemovedTimedEffectsBy = data.RemovedTimedEffectsBy,
        }),
    ];

    public static List<int> GetSurvivedHeroes(BattlefieldStats stats) =>
        [.. Heroes(stats).Where(hero => hero.GetAliveStatusAfterBattleEnd()).Select(hero => hero.Id)];

    public static int GetSurvivedHeroesCount(BattlefieldStats stats) => GetSurvivedHeroes(stats).Count;

    public static int GetHeroesSkillCount(BattlefieldStats stats) => Heroes(stats).Sum(hero => hero.SkillUsed);

    /// <summary>How often the player's dragon has used its skill.</summary>
    public static int GetDragonSkillCount(BattlefieldStats stats) =>
        stats.CreaturesStats.Creatures.Values.FirstOrDefault(data => data is { Team: BattleTeam.HEROES, Type: BattleInvokerType.DRAGON })?.SkillUsed ?? 0;

    public static Dictionary<KilledEnemy, int> GetEnemiesKilledSortedByColorAndSize(BattlefieldStats stats) =>
        Enemies(stats).Where(enemy => enemy.Killed).CountBy(enemy => new KilledEnemy(enemy.Color, enemy.Size, enemy.CreatureConfigId)).ToDictionary();

    public static Dictionary<int, uint> GetEnemyDamageReceivedPerCreature(BattlefieldStats stats) =>
        Enemies(stats).ToDictionary(enemy => enemy.Id, enemy => enemy.GetTotalReceiveDamage());

    /// <summary>Always all five colours.</summary>
    public static Dictionary<TileColor, int> GetMatchedTiles(BattlefieldStats stats)
    {
        return TileColors.ToDictionary(color => color, color => Heroes(stats).Sum(hero => CountOf(hero.MatchedTiles, color)));

        static int CountOf(MatchedTiles tiles, TileColor color) => color switch
        {
            TileColor.RED => tiles.Red,
            TileColor.GREEN => tiles.Green,
            TileColor.BLUE => tiles.Blue,
            TileColor.YELLOW => tiles.Yellow,
            _ => tiles.Purple,
        };
    }

    public static Dictionary<CreatureFaction, int> GetMatchedTilesByFaction(BattlefieldStats stats) => GetMatchedTilesBy(stats, hero => hero.Faction);
    public static Dictionary<string, int> GetMatchedTilesByCreatureId(BattlefieldStats stats) => GetMatchedTilesBy(stats, hero => hero.CreatureConfigId);

    static Dictionary<TKey, int> GetMatchedTilesBy<TKey>(BattlefieldStats stats, Func<BattleCreatureFightData, TKey> key) where TKey : notnull =>
        Heroes(stats).GroupBy(key).ToDictionary(heroes => heroes.Key, heroes => heroes.Sum(hero => hero.MatchedTiles.GetTotal()));

    /// <summary>What everybody on a side did in each wave.</summary>
    public static Dictionary<int, List<BattleStatsFightData>> GetTeamPerWave(BattlefieldStats stats, BattleTeam team) =>
        stats.CreaturesStats.Creatures.Values.Where(data => data.Team == team)
            .SelectMany(data => data.WaveFightStats.Select(wave => (wave.WaveIndex, Data: new BattleStatsFightData(data.Id, data.Color, wave.Stats))))
            .GroupBy(entry => entry.WaveIndex, entry => entry.Data).ToDictionary(wave => wave.Key, wave => wave.ToList());

    /// <summary>In whole percent. Waves that have not come yet are unhurt.</summary>
    public static int GetPercentOfHealthLeft(CreatureTeam team)
    {
        float total = 0, remaining = 0;
        for (var index = 0; index < team.Waves.Count; index++)
        {
            var wave = team.Waves[index].OfType<CreatureBattleState>().ToArray();
            var whole = wave.Sum(creature => creature.MaxHealth);
            total += whole;
            remaining += index > team.CurrentWave ? whole : index == team.CurrentWave ? wave.Sum(creature => creature.Health) : 0;
        }
        return total == 0 ? 0 : Percent(remaining / total);
    }

    /// <summary>Whether the player has won (1), lost all heroes (0), given up (2) or neither (3), for the statistics of the game.</summary>
    public static int GetWinCode(BattleStatus result, BattlefieldStats stats) =>
        result switch { BattleStatus.WON => 1, BattleStatus.LOSS => GetSurvivedHeroesCount(stats) == 0 ? 0 : 2, _ => 3 };

    /// <summary>The health that everybody has left: points by id, and percent by the creature's name in the configuration.</summary>
    public static (Dictionary<int, int> Points, List<KeyValuePair<string, int>> Percents) GetCreaturesHealthData(CreatureTeam team)
    {
        var creatures = team.Waves.SelectMany(wave => wave).OfType<CreatureBattleState>().DistinctBy(creature => creature.Id).ToArray();
        return (creatures.ToDictionary(creature => creature.Id,
            creature => (int)Math.Ceiling(Math.Clamp((double)creature.Health / Math.Max(1, creature.MaxHealth), 0, 1) * creature.Creature.Health)),
            [.. creatures.Select(creature => new KeyValuePair<string, int>(creature.Creature.CreatureConfigId, Percent(creature.GetRemainingHealth())))]);
    }

    static int Percent(float share) => (int)MathF.Round(share * 100, MidpointRounding.ToEven);

    /// <summary>The figures of some heroes, or of all, as summaries show them.</summary>
    public static BattleSummaryFightData[] ToBattleSummaryFightData(this IEnumerable<FinishBattleMessage.CreatureFightData> data, Func<int, bool>? which = null) =>
    [
        .. data.Where(hero => which?.Invoke(hero.HeroId) ?? true).Select(hero => new BattleSummaryFightData
        {
            HeroId = hero.HeroId,
            DealtDamage = (int)hero.DealtDamage,
            ReceiveDamage = (int)hero.ReceiveDamage,
            Healed = (int)hero.Healed,
            Alive = hero.Alive,
        }),
    ];
}
