using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Window;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>The player attacks a squad that defends a field of the war: with four heroes who have not fought yet, and the machines of his guild.</summary>
public sealed class GuildWarBattleMode(BattleModeServices services, GuildWarService war, GuildWarFieldsService fields, WarAttackers attackers,
    SiegeMachinesInfoHelper machines, IServerClock clock) : DuelMode(ApplicationFeatures.GUILD_WAR_BATTLE, BattleType.GUILD_WAR, services)
{
    const string Capture = "field_capture";
    string _squad = "";
    FieldIdType _field;
    CreatureRarity _maxRarity;
    IDisposable? _warTime;

    public override IBoosterStock Boosters => machines;

    public override TeamRules Rules => new()
    {
        Places = Math.Clamp(war.GetAvailableHeroesCount(), 1, war.GetMaxHeroesInTeam()),
        Locks =
        [
            CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL, CapturingFeature.GUILD_WAR_ATTACK, CapturingFeature.GUILD_WAR_ATTACK_LIMIT,
            CapturingFeature.HERO_DUPLICATE,
        ],
        MaxRarity = _maxRarity,
        OtherLock = war.GetAttackLock,
    };

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not GuildWarBattleParameters { TeamId: var id }) return null;
        if (war.GetTeamData(id) is not { } squad || war.GetTeamState(id) is not { } state) return null;
        var field = war.GetFieldId(state.UniqueFieldId);
        (_squad, _field, _maxRarity) = (id, field, fields.GetMaxFieldRarity(field));
        var target = new WarTarget(war.CurrentWarId, war.GetGuildId(GuildSource.OPPONENT), field, id, squad, war.GetTeamRarity(squad), state.TrapId, state.UseCount);
        var duel = new Duel(new()
        {
            ProfileInfo = war.GetPlayerDetails(squad.OwnerId).Profile, DefenseTeam = WarDefenders.Describe(squad, state),
            BattlefieldName = Services.Config.GuildWarInteractiveFieldsConfig.GetValueOrDefault(field.InteractiveId)?.BattlefieldName ?? "",
        })
        {
            Start = team => Start(id, team),
            Begins = battle =>
            {
                ReportStart(battle, target);
                FollowWarTime(battle.Rules);
            },
            Follows = SaveHealth,
            Finish = (battle, result) => Finish(battle, result, target),
        };
        var battle = new BattleConfig { BattleType = BattleType, OptimalMoveChance = Services.Config.PvpBattleConfig.BattleConfig.OptimalMoveChance };
        return new(duel.CreateBattle(battle, Services.Config.CreaturesConfig))
        {
            Title = "team.war", Duel = duel,
            War = new(state.TrapId, Services.Config.GuildWarConfig.GetExhaust(state.UseCount), war.GetAvailableHeroesCount(), war.GetMaxUniqueHeroesAmount())
            {
                UseCount = state.UseCount, Record = war.GetTeamBattleData(id), Health = WarDefenders.FindStanding(squad, state).ConvertAll(state.HealthOf),
                Machines = war.GetSiegeBoosterTotalCountForPlayer(),
            },
            Team = attackers.Choose(_maxRarity),
        };
    }

    public override bool CanStartBattle(Team team) => base.CanStartBattle(team) && team.Heroes.Count(hero => hero > 0) <= war.GetAvailableHeroesCount() &&
        HeroesOf(team).All(hero => war.GetAttackLock(hero) == CapturingFeature.NONE && hero.Rarity <= _maxRarity);

    IEnumerable<Creature> HeroesOf(Team team) => Services.Gamestate.HeroCollection.GetCreaturesWithIds(team.Heroes);

    protected override void WarnCannotStart(Team team)
    {
        if (!base.CanStartBattle(team)) base.WarnCannotStart(team);
        else if (HeroesOf(team).Select(war.GetAttackLock).FirstOrDefault(reason => reason != CapturingFeature.NONE) is var reason and not CapturingFeature.NONE)
            Services.Locks.Explain(reason).Forget();
        else if (HeroesOf(team).Any(hero => hero.Rarity > _maxRarity)) Services.Input.Warn("team.war.too_rare");
        else Services.Input.Warn("team.war.too_many", $"{war.GetAvailableHeroesCount()}");
    }

    protected override async Task<bool> MayStart(BattleRun run)
    {
        if (war.CurrentPhase != WarPhase.WAR || clock.CurrentServerTime >= war.CurrentPhaseEndTimestamp) return await TurnBack("teamselection.toast.war_over");
        if (!war.CanStartBattle(clock.CurrentServerTime))
        {
            Services.Input.Warn("teamselection.toast.out_of_time");
            return false;
        }
        return (!war.IsWarAtFinish(clock.CurrentServerTime) || await GoesAllTheSame()) && await IsInTime();
    }

    async Task<bool> GoesAllTheSame()
    {
        var question = new GuildWarTimerConfirmWindow(Services.WindowStack)
        {
            Title = "guild_war.war_phase_end_warning.title", Message = "guild_war.war_phase_end_warning.description",
            TimerMessage = "guild_war.war_phase_end_warning.timer", Timestamp = war.CurrentPhaseEndTimestamp,
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = ButtonConfigHelper.Default("team.fight"),
        };
        return await Services.WindowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2;
    }

    /// <summary>The squad doesn't wait for him for ever.</summary>
    async Task<bool> IsInTime()
    {
        var prepared = await Services.Processing.During(() => war.StartPrepareToBattle(_squad));
        if (prepared is not { Error.Name: GuildWarService.TooLate }) return true;
        var happened = fields.IsFieldOwned(_field) ? "captured_field" : war.PathExists(_field) ? "too_late" : "path_unavailable";
        return await TurnBack($"guild_war.war_map.toast.{happened}");
    }

    /// <summary>Nothing is left to fight for. The player reads why where he arrives: what is said before goes with the old screen.</summary>
    async Task<bool> TurnBack(string reason)
    {
        await Services.Navigation.GoBackAsync();
        Services.Input.Warn(reason);
        return false;
    }

    async Task<Result<DuelStart>> Start(string squad, Team team)
    {
        var started = await war.StartBattle(squad, team.Boosters.Where(machine => !string.IsNullOrEmpty(machine)), WarLine.Create(team.Heroes, -1),
            WarLine.PlaceOf(team.LeaderSlot), team.DragonId, team.IndexPerType);
        return started.Success
            ? new(new DuelStart(started.Data!.BattleId, [.. started.Data.BattleSpecialRules], started.Data.BattleConfig.BattlefieldName, started.Data))
            : new(started.Error);
    }

    /// <summary>While people fight, the war's end moves only when the war has waited for them, and so has their battle.</summary>
    void FollowWarTime(BattlefieldRules rules)
    {
        var (limit, warEnd) = (rules.TimeLimit.EndBattleTimestamp, war.CurrentPhaseEndTimestamp);
        _warTime?.Dispose();
        _warTime = war.SubscribeForChanges(() =>
        {
            if (war.CurrentPhase == WarPhase.WAR) rules.TimeLimit = new(limit + Math.Max(0, war.CurrentPhaseEndTimestamp - warEnd));
        });
    }

    /// <summary>Whoever loses the connection has not fought for nothing.</summary>
    void SaveHealth(BattleInProgress battle, IBattleFieldAction action)
    {
        if (action is StartTurnAction turn && war.GetAutoSaveStepCount() is > 0 and var steps && turn.TurnCounter % steps == 0
            && !battle.Rules.TimeLimit.TimeExpired(clock.CurrentServerTime))
            war.AutoSaveEnemiesHealth(battle.BattleGuid, HealthOf(battle)).Forget();
    }

    static Dictionary<int, int> HealthOf(BattleInProgress battle) => BattleStatsHelper.GetCreaturesHealthData(battle.Battlefield.EnemyTeam).Points;

    async Task<Result<DuelEnd>> Finish(BattleInProgress battle, BattleStatus result, WarTarget target)
    {
        var ended = await war.EndBattle(battle.BattleGuid, result, HealthOf(battle), battle.Battlefield.Stats);
        if (ended.Success) ReportEnd(battle, ended.Data!, target);
        return ended.Success
            ? new(new DuelEnd
            {
                Result = ended.Data!.BattleResult, ScoreChange = ended.Data.ScoreChange,
                WarPoints = (ended.Data.Points.Values.Sum(), ended.Data.DefencePoints.Values.Sum()),
                CapturePoints = ended.Data.Points.GetValueOrDefault(Capture), UseCount = war.GetTeamState(target.TeamId)?.UseCount ?? 0,
            })
            : new(ended.Error);
    }

    void ReportStart(BattleInProgress battle, WarTarget target)
    {
        var (team, dragons, heroes) = (Run!.Team, Editing.Dragons, Services.Gamestate.HeroCollection);
        Services.Analytics.Send(Services.Analytics.GameEvents.StartAttack(target, battle.BattleGuid, HeroTeamInfoHelper.GetHeroTeamLevelMap2(team.Heroes, heroes),
            heroes.GetItem(team.GetLeaderHero())?.CreatureConfigId ?? "", dragons.GetOwnedDragon(team.DragonId),
            target.Team.Dragon is { } dragon ? dragons.BuildDragon(dragon) : default,
            team.Boosters.Where(machine => !string.IsNullOrEmpty(machine)).CountBy(machine => machine).ToDictionary()));
    }

    void ReportEnd(BattleInProgress battle, GuildWarEndBattleMessage.Response end, WarTarget target)
    {
        var stats = battle.Battlefield.Stats;
        if (end.BattleResult == BattleStatus.WON)
            Services.Analytics.Send(Services.Analytics.GuildWarEvents.FieldCapture(target.WarId, target.Field, end.Points.GetValueOrDefault(Capture)));
        Services.Analytics.Send(Services.Analytics.GameEvents.EndAttack(target, battle.BattleGuid, BattleStatsHelper.GetWinCode(end.BattleResult, stats),
            BattleStatsHelper.GetCreaturesHealthData(battle.Battlefield.HeroTeam).Percents,
            BattleStatsHelper.GetCreaturesHealthData(battle.Battlefield.EnemyTeam).Percents,
            Math.Max(0, end.ScoreChange), [.. end.Points], [.. end.DefencePoints], stats));
    }

    /// <summary>Back from another screen, he wants to fight the squad after all.</summary>
    public override Task StartUp(object? parameters)
    {
        if (parameters is BattleInProgressParameters && IsTeamSelection && Run != null) war.StartPrepareToBattle(_squad).Forget();
        return base.StartUp(parameters);
    }

    /// <summary>Nobody else has to wait for a player who has changed his mind.</summary>
    public override Task TearDown()
    {
        if (IsTeamSelection && Run != null) war.EndPrepareToBattle(_squad).Forget();
        _warTime?.Dispose();
        return base.TearDown();
    }
}
