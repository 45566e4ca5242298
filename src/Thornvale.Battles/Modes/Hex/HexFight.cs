using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>A battle on the maps, perhaps one of many in a row, or one that nobody watches.</summary>
public sealed class HexFight(BattleRun run, BattleModeServices services, HexBattleServices hex, BaseInBattleOnboarding? lesson = null)
    : BattleFight(run, services, lesson)
{
    MultiBattleService Repetition => hex.RepeatedBattles.Run;

    protected override async Task<Result<BattleInProgress>> Start()
    {
        var autoPlay = Run.IsQuick || Repetition.IsActive;
        var started = await hex.Start.SendAsync(new StartBattleMessage.Request
        {
            HexTileName = Run.Tile.Name,
            HexMapId = Run.HexMapId,
            BattleType = Run.Config.BattleType,
            Difficulty = Run.Difficulty,
            IsSpeedBattle = Run.IsQuick,
            IsMultiBattle = Repetition.IsActive,
            MultiBattleIndex = Repetition.IsActive ? Repetition.CurrentBattle + 1 : 0,
            GearAutoSellStarsRule = Repetition.IsActive ? Repetition.AutoSell.GetAllSelectedStars() : null,
            GearAutoSellRules = Repetition.IsActive ? Repetition.AutoSell.GenerateSelectedGearAutoSellRules() : null,
        }.With(Run.Team));
        if (!started.Success) return started;
        var parameters = Services.Parameters.CreateHexBattle(Run.Config, Run.HexMapId, autoPlay, tutorial: Run.Lesson != null);
        if (Lesson != null) parameters.AutoPlay = false; // it speaks to somebody who plays
        var rules = Run.Lesson != null ? new BattlefieldRules { DisableSurrender = true }
            : new() { Revive = new(!autoPlay && !hex.Tests.IsInGroup("revive-system", "revive_off"), Run.Config.Revive) };
        return new(await Services.Loader.Load(Run, started.Response, parameters, rules, Lesson));
    }

    protected override async Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns)
    {
        var request = new FinishBattleMessage.Request { Difficulty = Run.Difficulty, BattleScore = battle.Battlefield.Stats.GetBattleScore() };
        var finished = await hex.Finish.SendAsync(request.Report(battle.BattleGuid, battle.Battlefield, result, seconds, turns));
        if (!finished.Success) return finished;
        var reply = finished.Response;
        if (!Run.IsQuick) Run.Stars = Math.Max(Run.Stars, reply.Stars);
        if (result == BattleStatus.WON) Run.EnemyHealth = 1; // whoever was beaten gets his rest
        return new(new BattleResults(battle.BattleGuid, result)
        {
            SavedTime = reply.SavedTime,
            TurnCount = turns,
            Stars = reply.Stars,
            Prizes = reply.Prizes,
            HeroChanges = reply.HeroChanges,
            IsQuick = Run.IsQuick,
        });
    }

    protected override void Begins(BattleInProgress battle)
    {
        if (Repetition.IsActive) Repetition.BattleStarted();
        hex.Reports.SendStartBattle(Run, battle);
    }

    protected override void Ended(BattleInProgress battle, BattleResults results)
    {
        hex.Reports.SendEndBattle(Run, battle, results);
        if (Repetition.IsActive) Repetition.BattleFinished(results.Result == BattleStatus.WON, results.Prizes, results.HeroChanges);
    }
}
