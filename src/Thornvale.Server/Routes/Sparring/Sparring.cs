using Thornvale.Combat.Engine;
using Thornvale.Server.Chat;
using Thornvale.Server.Pvp;
using Thornvale.Server.Sparring;

namespace Thornvale.Server.Routes.Sparring;

/// <summary>The player posts a team for others to fight.</summary>
sealed class SetTeam(SparringBook sparring, ChosenChannel channel) : Route<SetSparringTeamMessage.Request, SetSparringTeamMessage.Response>, ISharing
{
    protected override SetSparringTeamMessage.Response Handle(PlayerRequest player, SetSparringTeamMessage.Request request)
    {
        if (player.Now <= player.State.SparringData.LastSparringSetTeamTimestamp + player.Config.SparringConfig.SetTeamCooldown)
            throw new RequestRefused(ServerError.LIMIT_REACHED, "Your last team still stands there.");
        var team = SparringTeams.Check(player, request.Heroes, request.LeaderId, request.DragonId);
        player.Change(s => s.SparringData).LastSparringSetTeamTimestamp = player.Now;
        return new()
        {
            SparringTeamId = sparring.Post(player, player.PlayerId, player.State, player.Config, team,
                content => channel.Show(player, request.ChannelType, request.Language, request.Channel, TextMessageType.SparringTeamMessage, content)).TeamId,
        };
    }
}

sealed class GetTeam(SparringBook sparring, PvpOpponents others) : Route<GetSparringTeamMessage.Request, GetSparringTeamMessage.Response>, ISharing
{
    protected override GetSparringTeamMessage.Response Handle(PlayerRequest player, GetSparringTeamMessage.Request request)
    {
        var team = sparring.Find(player, request.TeamId);
        others.Introduce(player, [team.OwnerId]);
        return new() { SparringTeam = team };
    }
}

/// <summary>The player fights a posted team, as it was posted. It costs nothing and brings nothing.</summary>
sealed class StartBattle(SparringBook sparring, GameWorld world) : Route<StartSparringBattleMessage.Request, StartSparringBattleMessage.Response>, ISharing
{
    protected override StartSparringBattleMessage.Response Handle(PlayerRequest player, StartSparringBattleMessage.Request request)
    {
        var enemy = sparring.Find(player, request.SparringTeam?.TeamId ?? "");
        var team = SparringTeams.Check(player, request.Heroes, request.LeaderSlot, request.DragonId);
        player.UseTeam(nameof(BattleType.SPARRING), request.LastUsedTeamId, team.GetNonEmptyHeroesIds());

        var fight = player.Remember<SparringFight>();
        (fight.Id, fight.Enemy, fight.IsOver, fight.Team) = (Guid.NewGuid().ToString("N"), enemy, false, SparringTeams.Attackers(player, team));
        var arena = player.Config.PvpBattleConfig.BattleConfig;
        return new()
        {
            BattleId = fight.Id, PlayerTeam = fight.Team, EnemyTeam = SparringTeams.Defenders(player.Config, enemy),
            BattleConfig = new() { BattleType = BattleType.SPARRING, BattlefieldName = arena.BattlefieldName, OptimalMoveChance = arena.OptimalMoveChance },
            BattleSpecialRules = world.RulesOf(GameWorld.Arena),
        };
    }
}

sealed class FinishBattle : Route<FinishSparringBattleMessage.Request>
{
    protected override void Handle(PlayerRequest player, FinishSparringBattleMessage.Request request) => player.Remember<SparringFight>().IsOver = true;
}

/// <summary>The player tells others how his last fight went. Who has fought is known; how they fared says the player, since nothing depends on it.</summary>
sealed class ShareResult(SparringBook sparring, ChosenChannel channel, PlayerStore players) : Route<ShareSparringResultMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, ShareSparringResultMessage.Request request)
    {
        var fight = player.Remember<SparringFight>();
        if (!fight.IsOver || fight.Enemy.TeamId != request.TeamId) throw new RequestRefused(ServerError.NOT_ALLOWED, "There is nothing to tell.");
        fight.IsOver = false; // once is enough
        List<Creature> attackers = [.. fight.Team.GetAllCreatures()], defenders = [.. SparringTeams.Defenders(player.Config, fight.Enemy).GetAllCreatures()];
        var result = sparring.Keep(player, fight.Id, new()
        {
            BattleResult = request.Result,
            AttackerId = player.PlayerId, AttackerTeamDescription = attackers, AttackerTeamPower = fight.Team.Power, AttackerDragon = fight.Team.Dragon,
            AttackerTeamFightData = FiguresOf(attackers, TeamCommander.PLAYER_COMMANDER_ID, request.AttackerFightData),
            DefenderId = fight.Enemy.OwnerId, DefenderTeamDescription = defenders, DefenderTeamPower = (int)fight.Enemy.Power, DefenderDragon = fight.Enemy.Dragon,
            DefenderTeamFightData = FiguresOf(defenders, TeamCommander.ENEMY_COMMANDER_ID, request.DefenderFightData),
        });
        channel.Show(player, request.ChannelType, request.Language, request.Channel, TextMessageType.SparringResultMessage, new()
        {
            SparringId = fight.Id, SparringTeamId = fight.Enemy.TeamId,
            SparringResult = request.Result, SparringTeamExpirationTimestamp = result.ExpirationTimestamp,
            UserName = players.Look(fight.Enemy.OwnerId)?.Commander.Nick ?? "",
        });
    }

    static List<BattleSummaryFightData> FiguresOf(List<Creature> team, int dragon, List<BattleSummaryFightData> figures) =>
        [.. team.Select(hero => hero.Id).Append(dragon).Select(id => figures.Find(figure => figure.HeroId == id) ?? new() { HeroId = id })];
}

sealed class GetResult(SparringBook sparring, PvpOpponents others) : Route<GetSparringResultMessage.Request, GetSparringResultMessage.Response>, ISharing
{
    protected override GetSparringResultMessage.Response Handle(PlayerRequest player, GetSparringResultMessage.Request request)
    {
        var fight = sparring.FindResult(player, request.BattleId);
        others.Introduce(player, [fight.AttackerId, fight.DefenderId]);
        return fight;
    }
}
