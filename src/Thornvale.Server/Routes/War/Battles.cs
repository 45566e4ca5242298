using Thornvale.Core.Model.Json;
using Thornvale.Server.Battles;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.War;

/// <summary>Keeps a squad for the player while he chooses his team.</summary>
sealed class StartPrepareToBattle(WarBook wars, WarFights fights) : Route<GuildWarStartPrepareToBattleMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildWarStartPrepareToBattleMessage.Request request)
    {
        var (war, side) = wars.Fought(player, wars.Guild(player));
        WarBook.Require(fights.CanAttack(war, side, request.TeamId, player.PlayerId, player.Now), "Somebody else fights this squad, or it is out of reach.");
        fights.Reserve(war, request.TeamId, player.PlayerId, player.Now);
        wars.Save(player, war);
    }
}

sealed class EndPrepareToBattle(WarBook wars) : Route<GuildWarEndPrepareToBattleMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildWarEndPrepareToBattleMessage.Request request)
    {
        if (wars.Find(wars.Guild(player)) is not { } war) return;
        if (war.Attacks.GetValueOrDefault(request.TeamId) is not { BattleId: "" } attack || attack.Attacker != player.PlayerId) return;
        WarFights.Release(war, request.TeamId);
        wars.Save(player, war);
    }
}

/// <summary>The player attacks a squad. Heroes and machines are spent at once, whatever becomes of it.</summary>
sealed class StartWarBattle(WarBook wars, WarFights fights, WarFields fields, WarTeams teams, WarSquads squads, WarPace pace)
    : Route<GuildWarStartBattleMessage.Request, GuildWarStartBattleMessage.Response>, ISharing
{
    protected override GuildWarStartBattleMessage.Response Handle(PlayerRequest player, GuildWarStartBattleMessage.Request request)
    {
        var (war, side) = wars.Fought(player, wars.Guild(player));
        WarBook.Require(fights.CanAttack(war, side, request.TeamId, player.PlayerId, player.Now), "Somebody else fights this squad, or it is out of reach.");
        var squad = war.Squads.GetItem(request.TeamId)!;
        var battle = new OpenBattle { Type = BattleType.GUILD_WAR, MapId = war.Id, HexName = $"{request.TeamId}#{squad.UseCount}" };
        // The first answer was lost. Its heroes are spent, and so nobody else fights in their place.
        if (player.Memory<PlayerBattles>().Open is { } begun && begun.IsSame(battle))
            return ModelJson.Read<GuildWarStartBattleMessage.Response>(begun.StartReply)!;

        int[] heroes = [.. request.Heroes.Where(hero => hero > 0)];
        WarBook.Require(heroes.Length <= player.Config.GuildWarConfig.MaxHeroesInTeam, "Too many heroes attack.");
        var leader = request.Heroes.ElementAtOrDefault(request.LeaderSlot) is > 0 and var chosen ? chosen : heroes.FirstOrDefault(-1);
        var defenders = teams.Defenders(war, request.TeamId);
        var team = new BattleTeam([.. heroes], leader, request.DragonId, []);
        BattleRecords.Open(player, battle, defenders.GetAllCreatures(), team, pay: () => Spend(player, war, side, request, heroes));
        fights.Begin(war, request.TeamId, player.PlayerId, battle.Id, player.Now);
        player.UseTeam(nameof(BattleType.GUILD_WAR), request.LastUsedTeamId, heroes);
        wars.Save(player, war);

        var sent = squads.Describe(player.State, player.PlayerId, heroes, request.DragonId);
        sent.LeaderIndex = Math.Max(0, Array.IndexOf(heroes, leader));
        var attackers = teams.Attackers(sent);
        attackers.Boosters = [.. request.Boosters.CountBy(machine => machine).Select(kind => new BoosterData { Name = kind.Key, Amount = kind.Value })];
        var reply = new GuildWarStartBattleMessage.Response
        {
            BattleId = battle.Id, PlayerTeam = attackers, EnemyTeam = defenders,
            SiegeBoostersState = side.Machines.GetValueOrDefault(player.PlayerId) ?? [], HeroesUsed = war.HeroesUsedBy(player.PlayerId),
            BattleConfig = new()
            {
                BattleType = BattleType.GUILD_WAR, BattlefieldName = fields.RulesOf(war, squad.UniqueFieldId).BattlefieldName,
                OptimalMoveChance = player.Config.PvpBattleConfig.BattleConfig.OptimalMoveChance,
            },
            BattleSpecialRules = [.. teams.RulesFor(war, request.TeamId),
                new() { Type = BattleRuleType.TIME_LIMIT, Value = (int)Math.Min(war.PhaseEnd, player.Now + player.Config.GuildWarConfig.BattleMaxDuration) }],
        };
        battle.StartReply = ModelJson.Write(reply);
        return reply;
    }

    void Spend(PlayerRequest player, WarRecord war, WarSide side, GuildWarStartBattleMessage.Request request, int[] heroes)
    {
        var (rules, used) = (player.Config.GuildWarConfig, war.HeroesUsedBy(player.PlayerId));
        WarBook.Require(player.Now + rules.BattleDurationGracePeriod < war.PhaseEnd, "The war is about to end.");
        WarBook.Require(!used.Intersect(heroes).Any(), "Each hero attacks once in a war.");
        WarBook.Require(used.Length + heroes.Length <= rules.MaxUniqueAttackingHeroes, "Too many of your heroes have attacked.");
        var rarest = fields.RulesOf(war, war.FieldOf(request.TeamId)).MaxRarity;
        WarBook.Require(player.State.HeroCollection.GetCreaturesWithIds(heroes).All(hero => hero.Rarity <= rarest), "Somebody is too rare for this field.");

        var machines = side.Machines.GetValueOrDefault(player.PlayerId) ?? [];
        WarBook.Require(request.Boosters.Length <= Team.BOOSTER_SLOTS && request.Boosters.CountBy(machine => machine)
            .All(machine => machine.Value <= Math.Min(Team.MACHINES_OF_A_KIND, machines.GetValueOrDefault(machine.Key))), "You don't have this machine.");
        foreach (var machine in request.Boosters) machines[machine]--;
        war.Use(player.PlayerId, heroes);
        pace.CountReserve(player, war, side);
    }
}

/// <summary>What the defenders have lost by now stays lost, however the battle ends.</summary>
sealed class SaveEnemiesHealth(WarBook wars) : Route<GuildWarAutoSaveEnemiesHealthMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildWarAutoSaveEnemiesHealthMessage.Request request)
    {
        if (wars.Find(wars.Guild(player)) is not { } war) return;
        if (war.SquadIn(request.BattleId) is not { } squad || war.Attacks[squad].Attacker != player.PlayerId) return;
        WarFights.Hurt(war, squad, request.EnemiesHealthLeft.ToDictionary(enemy => Math.Abs(enemy.Key), enemy => enemy.Value));
        wars.Save(player, war);
    }
}

sealed class EndWarBattle(WarBook wars, WarFights fights, BattleRecords battles)
    : Route<GuildWarEndBattleMessage.Request, GuildWarEndBattleMessage.Response>, ISharing
{
    protected override GuildWarEndBattleMessage.Response Handle(PlayerRequest player, GuildWarEndBattleMessage.Request request) =>
        battles.Finish(player, request, request.Result, [BattleType.GUILD_WAR], battle =>
    {
        // Who comes too late has lost, which the war knows already.
        var reply = new GuildWarEndBattleMessage.Response { BattleId = battle.Id, BattleResult = BattleStatus.LOSS };
        if (wars.Find(battle.MapId) is not { } war || war.SquadIn(battle.Id) is not { } squad) return reply;
        var end = fights.End(player, war, squad, player.PlayerId, request.Result == BattleStatus.WON, request.HeroesHealth);
        wars.Save(player, war);
        (reply.BattleResult, reply.Points, reply.DefencePoints, reply.ScoreChange) =
            (end.IsWon ? BattleStatus.WON : BattleStatus.LOSS, end.Points, end.DefencePoints, end.ChestPoints);
        return reply;
    });
}

sealed class CaptureEmptyField(WarBook wars, WarFields fields)
    : Route<GuildWarCaptureEmptyFieldMessage.Request, GuildWarCaptureEmptyFieldMessage.Response>, ISharing
{
    protected override GuildWarCaptureEmptyFieldMessage.Response Handle(PlayerRequest player, GuildWarCaptureEmptyFieldMessage.Request request)
    {
        var (war, side) = wars.Fought(player, wars.Guild(player));
        WarBook.Require(fields.CanReach(war, side, request.FieldId, player.Now) && !war.Standing(request.FieldId).Any(),
            "Somebody is there, or the way is blocked.");
        var points = fields.Take(player, war, side, request.FieldId);
        wars.Save(player, war);
        return new() { Points = points };
    }
}

/// <summary>The player tries one of his own squads. Nothing comes of it.</summary>
sealed class StartWarTestBattle : Route<GuildWarTestStartBattleMessage.Request>
{
    protected override void Handle(PlayerRequest player, GuildWarTestStartBattleMessage.Request request) =>
        player.Change(s => s.Teams).UseTeam(nameof(BattleType.GUILD_WAR), request.LastUsedTeamId);
}

sealed class FinishWarTestBattle : Route<BaseRequestMsg>
{
    public override string Name => NameOf<GuildWarTestFinishBattleMessage>();

    protected override void Handle(PlayerRequest player, BaseRequestMsg request) { }
}
