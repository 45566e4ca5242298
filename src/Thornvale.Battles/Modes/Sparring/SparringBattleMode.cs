using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Summary;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Sparring;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>The player fights a team that somebody has posted in the chat, and may tell there how it went. It costs nothing and brings nothing.</summary>
public sealed class SparringBattleMode(BattleModeServices services, SparringService sparring, UserDetailsService users, ChatService chat,
    FinishSparringBattleMessage finish, Func<Creature?, SelectChatChannelWindow> createChoice)
    : DuelMode(ApplicationFeatures.SPARRING, BattleType.SPARRING, services)
{
    /// <summary>What there is to tell about the last fight.</summary>
    ShareSparringResultMessage.Request? _news;

    /// <summary>The channel in which the team stands.</summary>
    string _source = "";

    SparringEvents Events => Services.Analytics.SparringEvents;

    protected override bool CanRetry => Run?.Duel?.Attacker == null;
    protected override BattleStage FirstStage => Run?.Results == null ? BattleStage.TEAM_SELECTION : BattleStage.BATTLE_SUMMARY;

    public override Task StartUp(object? parameters) => Open(parameters, base.StartUp);
    public override Task Restart(object? parameters) => Open(parameters, base.Restart);

    /// <summary>The server knows who waits there.</summary>
    async Task Open(object? parameters, Func<object?, Task> go)
    {
        switch (parameters)
        {
            case SparringBattleParameters posted:
                if (await Services.Processing.During(() => Find(posted)) is { } battle) await go(battle);
                else Leave(posted).Forget();
                break;
            case SparringBattleSummaryParameters { Fight: var fight }:
                await go(await Services.Processing.During(async () => Describe(fight, await Find(fight.AttackerId), await Find(fight.DefenderId))));
                break;
            default:
                await go(parameters);
                break;
        }
    }

    async Task<BattleRun?> Find(SparringBattleParameters posted)
    {
        var team = await sparring.GetSparringTeam(posted.SparringTeamId);
        return team.Success ? CreateBattle(team.Data!, await Find(team.Data!.OwnerId)) : null;
    }

    async Task<ProfileInfo> Find(int player) => (await users.GetUserDetailsAsync(player, UserDetails.Sections.BaseInfo)).BaseInfo ?? new() { UserId = player };

    /// <summary>The team is there no more.</summary>
    async Task Leave(SparringBattleParameters posted)
    {
        base.Leave();
        await Services.Navigation.GoBackAsync();
        Report(Events.SparringActionEvent(SparringEvents.SparringAction.VIEW_TEAM_NON_AVAILABLE, posted.SparringTeamId, posted.ChatChannelId));
        await Services.WindowStack.Push(new InformationWindow(Services.WindowStack)
        {
            TitleIds = "chat.sparring.sparring_expired_window.header", DescriptionIds = "chat.sparring.sparring_expired_window.description",
            Type = InformationWindow.WindowType.FAILURE,
        });
    }

    protected override BattleRun? Prepare(object? parameters) => parameters as BattleRun;

    BattleRun CreateBattle(SparringTeam enemy, ProfileInfo owner)
    {
        (_source, _news) = (enemy.Source, null);
        var duel = new Duel(new()
        {
            ProfileInfo = owner, DefenseTeam = new() { Heroes = enemy.Heroes, Dragon = enemy.Dragon, LeaderSlot = enemy.LeaderIndex, TeamPower = (int)enemy.Power },
        })
        {
            Start = team => Start(enemy, team),
            Begins = battle => ReportStart(enemy, owner),
            Finish = (battle, result) => Finish(battle, result, enemy),
        };
        var (teams, arena) = (Services.Teams, Services.Config.PvpBattleConfig.BattleConfig);
        return new(duel.CreateBattle(new() { BattleType = BattleType, BattlefieldName = arena.BattlefieldName, OptimalMoveChance = arena.OptimalMoveChance },
            Services.Config.CreaturesConfig))
        {
            Title = "team.sparring", Duel = duel, Team = teams.GetTeamByIndex(BattleType, teams.GetLastUsedTeamIdForBattleType(BattleType)).Clone(),
        };
    }

    async Task<Result<DuelStart>> Start(SparringTeam enemy, Team team)
    {
        var started = await sparring.StartBattle(enemy, team);
        return started.Success ? new(new DuelStart(started.Data!.BattleId, [], started.Data.BattleConfig.BattlefieldName, started.Data)) : new(started.Error);
    }

    async Task<Result<DuelEnd>> Finish(BattleInProgress battle, BattleStatus result, SparringTeam enemy)
    {
        var finished = await finish.SendAsync(new());
        if (!finished.Success) return finished;
        var (field, figures) = (battle.Battlefield, BattleStatsHelper.GetCreaturesFightData(battle.Battlefield.Stats));
        _news = new()
        {
            TeamId = enemy.TeamId, Result = result,
            AttackerFightData = [.. figures.ToBattleSummaryFightData(id => id > 0)],
            DefenderFightData = [.. figures.ToBattleSummaryFightData(id => id < 0)],
            AttackerHeroes = [.. field.HeroTeam.AllCreatures().Select(hero => hero.Creature)],
            DefenderHeroes = [.. field.EnemyTeam.AllCreatures().Select(hero => hero.Creature)],
        };
        Report(Events.SparringBattleEnd(enemy.TeamId, (int)result, Editing.Dragons.GetOwnedDragon(Run!.Team.DragonId),
            BattleStatsHelper.GetCreaturesHealthData(field.HeroTeam).Percents, BattleStatsHelper.GetCreaturesHealthData(field.EnemyTeam).Percents,
            field.Stats, enemy.OwnerId));
        return new(new DuelEnd());
    }

    /// <summary>A fight of which somebody has told, as its own summary shows it.</summary>
    BattleRun Describe(GetSparringResultMessage.Response fight, ProfileInfo attacker, ProfileInfo defender)
    {
        var duel = new Duel(new() { ProfileInfo = defender, DefenseTeam = new() { TeamPower = fight.DefenderTeamPower } })
        {
            Attacker = attacker,
            Start = _ => throw new InvalidOperationException("This fight is over."),
            Finish = (_, _) => throw new InvalidOperationException("This fight is over."),
        };
        return new(duel.CreateBattle(new() { BattleType = BattleType }, Services.Config.CreaturesConfig))
        {
            Duel = duel, Team = new() { Power = fight.AttackerTeamPower }, Results = new("", fight.BattleResult),
            Statistics =
            {
                new()
                {
                    HeroBattleStatsTeam = new() { Creatures = fight.AttackerTeamDescription, Dragon = Commander(fight.AttackerDragon, isPlayer: true) },
                    HeroFightDataPerWave = { [0] = FiguresOf(fight.AttackerTeamDescription, fight.AttackerTeamFightData) },
                    EnemyBattleStatsTeam = new() { Creatures = fight.DefenderTeamDescription, Dragon = Commander(fight.DefenderDragon, isPlayer: false) },
                    EnemyFightDataPerWave = { [0] = FiguresOf(fight.DefenderTeamDescription, fight.DefenderTeamFightData) },
                },
            },
        };
    }

    TeamCommander? Commander(SimpleDragon? dragon, bool isPlayer) => dragon == null ? null : new(Editing.Dragons.BuildDragon(dragon), isPlayer);

    static List<BattleStatsFightData> FiguresOf(List<Creature> team, List<BattleSummaryFightData> figures) => figures.ConvertAll(figure => new BattleStatsFightData
    {
        HeroId = figure.HeroId, HeroColor = team.Find(hero => hero.Id == figure.HeroId)?.Color ?? default,
        DealtDamage = figure.DealtDamage, ReceiveDamage = figure.ReceiveDamage, Healed = figure.Healed, Alive = figure.Alive,
    });

    /// <summary>The summary says it all.</summary>
    protected override object? CreateResultPanel(BattleResults results) => null;

    protected override object CreateSummary(BattleRun run, BattleResults results)
    {
        var canShare = run.Duel!.Attacker == null && _news != null;
        return new DuelSummaryPanel(this, run, results, Services.Summary, Services.Player, CanRetry) { Share = canShare ? ShareResult : null };
    }

    /// <summary>First the player looks at his team again.</summary>
    public override Task Retry() => EditTeam();

    /// <summary>The channel in which the team stands is chosen already.</summary>
    async Task ShareResult()
    {
        var choice = createChoice(null);
        var (type, language, number) = chat.GetChatChannelById(_source);
        if (type == ChatChannelType.DEFAULT) (type, language, number) = (chat.CurrentChannel, chat.ValidLanguageOrDefault(), chat.ValidChannelOrDefault());
        choice.TellResult = () => sparring.ShareBattleResult(_news!, choice.Channel, choice.Language, choice.Room);
        choice.Select(type, language, number);
        if (!await Services.WindowStack.Ask(choice)) return;
        Report(Events.SparringActionEvent(SparringEvents.SparringAction.SHARE_RESULTS, _news!.TeamId, chat.GetChatId(choice.Channel, choice.Language, choice.Room)));
        await Continue();
    }

    void ReportStart(SparringTeam enemy, ProfileInfo owner)
    {
        var (team, dragons) = (Run!.Team, Editing.Dragons);
        Report(Events.SparringBattleStart(enemy.TeamId, HeroTeamInfoHelper.GetHeroTeamLevelMap2(team.Heroes, Services.Gamestate.HeroCollection),
            dragons.GetOwnedDragon(team.DragonId), HeroTeamInfoHelper.GetCreaturesLevelMap(enemy.Heroes),
            enemy.Dragon is { } dragon ? dragons.BuildDragon(dragon) : default, owner.CurrentLeagueId, enemy.OwnerId));
    }

    protected override void Report(GamePreparationEvents.PrepareToFightClick click) { }
    protected override void Report(string click) { }
    void Report(AnalyticsEvent what) => Services.Analytics.Send(what);
}
