using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>Reports battles on the maps.</summary>
public sealed class HexBattleAnalyticsHelper(Gamestate gamestate, GameConfig config, DragonsService dragons, SpeedTicketService tickets, MultiBattleService runs,
    AnalyticsManager analytics, EquipmentObtainAnalyticHelper gear)
{
    /// <summary>How a battle ended, as reports say it.</summary>
    public enum Outcome { Lost, Won, GivenUp, Draw, OutOfTurns }

    public static Outcome GetResult(BattleStatus result, int survivors, bool turnExpired) => result switch
    {
        BattleStatus.LOSS => turnExpired ? Outcome.OutOfTurns : survivors > 0 ? Outcome.GivenUp : Outcome.Lost,
        BattleStatus.WON => Outcome.Won,
        _ => Outcome.Draw,
    };

    public void SendStartBattle(BattleRun run, BattleInProgress battle) => analytics.Send(analytics.GameEvents.StartBattleEvent(
        run.HexMapId, run.Tile.Name, run.Tile.Axial, HeroTeamInfoHelper.GetHeroTeamLevelMap2(run.Team.Heroes, gamestate.HeroCollection), battle.BattleGuid,
        run.Team.Boosters.GetBoosterDict(config.BoostersConfig, gamestate.GameItems), run.Difficulty, dragons.GetOwnedDragon(run.Team.DragonId), run.Config.BattleType,
        multiBattle: runs.IsActive, gamestate.GearCollection.Keys.Length < gamestate.GearCollection.Capacity, run.IsQuick));

    public void SendEndBattle(BattleRun run, BattleInProgress battle, BattleResults results)
    {
        var (battlefield, stats) = (battle.Battlefield, battle.Battlefield.Stats);
        var losses = BattleStatsHelper.GetCreaturesHealthData(battlefield.HeroTeam).Percents;
        var xp = battlefield.HeroTeam.Waves.SelectMany(wave => wave).OfType<CreatureBattleState>().Select(hero =>
            new KeyValuePair<string, int>(hero.Creature.CreatureConfigId, results.HeroChanges.Find(change => change.HeroId == hero.Id)?.ExperienceGained ?? 0)).ToList();
        analytics.Send(analytics.GameEvents.EndBattleEvent(run.HexMapId, run.Tile.Name, run.Tile.Axial,
            (int)GetResult(results.Result, BattleStatsHelper.GetSurvivedHeroesCount(stats), battlefield.IsTurnExpired()), battle.BattleGuid, results.Prizes, losses, xp,
            run.Difficulty, results.Stars, run.FirstGame, run.Config.BattleType, multiBattle: runs.IsActive, run.IsQuick, stats));
        foreach (var change in results.HeroChanges.Where(change => change.LevelGained > 0))
            if (gamestate.HeroCollection.GetItem(change.HeroId) is { } hero)
                analytics.Send(analytics.GamePreparationEvents.LevelUpEvent(hero.CreatureConfigId, hero.Id, hero.Ascension, change.LevelBefore,
                    change.LevelBefore + change.LevelGained, run.Config.BattleType == BattleType.DUNGEON ? "dungeon" : "gameplay", hero.BloodStars));
        gear.Send(results.Prizes, EquipmentObtainAnalyticHelper.From.Battle(run.Config.BattleType, run.Difficulty));
    }

    public void SendStartMultiBattle(MultiBattleOptions run, bool quick) => analytics.Send(analytics.GameEvents.StartMultiBattle(run.ContinueAfterAllHeroesLevelsMaxed,
        run.ContinueAfterLoseBattle, run.AutoRefillEnergy, run.MaxBattles, run.AutoSell.GenerateSelectedGearAutoSellRules(), quick));

    public void SendStartSpeedBattle(SpeedBattleSession series) =>
        analytics.Send(analytics.GameEvents.SpeedBattleStart(series.Id, multibattle: runs.IsActive, series.Battles.Count));

    public void SendEndSpeedBattle(SpeedBattleSession series)
    {
        var ended = series.Battles.Where(battle => battle.Status is SpeedBattleStatus.COMPLETED or SpeedBattleStatus.ERROR).ToArray();
        analytics.Send(analytics.GameEvents.SpeedBattleEnd(series.Id, multibattle: runs.IsActive, tickets.GetSpeedTicketsAmount(), ByNumber(battle => battle.BattleGuid),
            ByNumber(battle => $"{battle.EndTimestamp - battle.StartTimestamp}"), ByNumber(GetResult)));

        List<KeyValuePair<string, string>> ByNumber(Func<SpeedBattleState, string> value) => [.. ended.Select(battle => KeyValuePair.Create($"{battle.Index + 1}", value(battle)))];
    }

    static string GetResult(SpeedBattleState battle) => battle switch
    {
        { Status: SpeedBattleStatus.ERROR } => "ERROR",
        { ReachEndTurn: true } => "FORCE_END",
        { IsStopped: true } => "USER_END",
        { Result: BattleStatus.WON } => "WON",
        _ => "LOSS",
    };
}
