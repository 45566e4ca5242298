using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Battles.Modes.Event;

/// <summary>The battles of an event, for those whom its rules allow.</summary>
public sealed class EventBattleMode(BattleModeServices services, StartEventBattleMessage start, FinishEventBattleMessage finish,
    GetBattleSpecialRulesMessage specialRules, EventBattleHelper helper, EnergyRefillPurchaseHelper energyRefill,
    ItemTooltipHelper itemWindows, ToastManager2 toasts, DragonsService dragons, IServerClock clock, Func<TeamManager> createTeam)
    : BattleMode(ApplicationFeatures.EVENT_BATTLE, BattleType.EVENT, services)
{
    const string Energy = "default_energy";

    /// <summary>Nothing until the server has told them.</summary>
    List<BattleSpecialRule>? _rules;
    string _eventId = "";
    /// <summary>The event's own screen has asked whether there is room, before the first battle.</summary>
    bool _hasAskedForRoom;

    Core.Model.State.Event? Running => Services.Gamestate.EventsCollection.FindRunning(_eventId, clock.CurrentServerTime);

    protected override Currency[] TeamCurrencies => Run?.Cost.CurrencyItem is { Length: > 0 } item ? [item] : [];

    /// <summary>Only those who may fight can be chosen. Others may be in a team that was made for another event.</summary>
    public override TeamRules Rules => new() { Lists = MayFight, OtherLock = hero => MayFight(hero) ? CapturingFeature.NONE : CapturingFeature.BATTLE_RULES };
    bool MayFight(Creature hero) => helper.AreConditionsSatisfied(hero, _rules ?? []);

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not EventBattleParameters battle) return null;
        (_eventId, _rules, _hasAskedForRoom) = (battle.EventId, null, true);
        var stars = Running?.State.BattleEventState.BattleStateCollection.GetItem(battle.BattleConfig.BattleKey.Id)?.CompletionGrade ?? -1;
        var team = Services.Teams.GetTeamByIndex(BattleType, Services.Teams.GetLastUsedTeamIdForBattleType(BattleType));
        return new(battle.BattleConfig) { Stars = stars, Title = LocalizationHelper.HexMapTileName(battle.BattleConfig.BattleKey.Id), Team = team.Clone() };
    }

    /// <summary>The rules are known before anybody chooses a team.</summary>
    protected override async Task Enter(BattleRun run)
    {
        if (Stage == BattleStage.TEAM_SELECTION && _rules == null)
        {
            var answer = await specialRules.DecideAsync(new() { BattleId = run.Config.BattleKey.Id, Difficulty = run.Difficulty });
            if (run != Run) return;
            if (!answer.Success)
            {
                await Fail(run, new(answer));
                return;
            }
            _rules = [.. answer.Response.BattleSpecialRules];
            LeaveOthersAtHome(run.Team);
        }
        await base.Enter(run);
    }

    /// <summary>The player finds a team that can fight at once. His other ones stay as he has saved them, and show who may not.</summary>
    void LeaveOthersAtHome(Team team)
    {
        var allowed = createTeam();
        allowed.Setup(team.Heroes.Select(id => Services.Gamestate.HeroCollection.GetItem(id) is { } hero && MayFight(hero) ? id : Team.Nobody), team.LeaderSlot);
        (team.Heroes, team.LeaderSlot) = (allowed.GetHeroesIds(), allowed.LeaderSlot);
    }

    public override bool CanStartBattle(Team team) => base.CanStartBattle(team) && helper.AreConditionsSatisfiedForTeam(team, _rules ?? []);

    protected override void WarnCannotStart(Team team)
    {
        if (base.CanStartBattle(team)) Services.Input.Warn(HeroLocks.Words(CapturingFeature.BATTLE_RULES));
        else base.WarnCannotStart(team);
    }

    protected override async Task<bool> MayStart(BattleRun run)
    {
        if (Running == null)
        {
            await Continue(); // the event's own screen says that it is over
            return false;
        }
        if (Services.Gamestate.GameItems.CanPay(run.Cost))
        {
            var isFirst = _hasAskedForRoom;
            _hasAskedForRoom = false;
            return isFirst || await HasRoom(run);
        }
        if (run.Cost.CurrencyItem == Energy) await OfferEnergy(run, energyRefill);
        else toasts.Show(new Toast { Description = "battle_events.not_enough_currency_toast" });
        return false;
    }

    protected override BattleFight CreateFight(BattleRun run) => new EventFight(run, Services, start, finish, _eventId, dragons);

    public override Task ShowRules()
    {
        var battle = Run!.Config;
        var turns = BattleTime.TurnsIn(battle.StarTime3);
        return Services.WindowStack.Push(new BattleRulesWindow(Services.WindowStack, specialRules, Services.Config, battle.BattleKey, turns));
    }

    public override bool HasConditions => true;
    public override Task ShowRequirements() =>
        Services.WindowStack.Push(new BattleRequirementsWindow(Services.WindowStack, specialRules, helper, Run!.Config.BattleKey));
    public override Task ShowRewards() =>
        Services.WindowStack.Push(new BattleRewardsWindow(Services.WindowStack, itemWindows, Run!.Config.GetFinds(Services.Config.GameItemsConfig)));
}
