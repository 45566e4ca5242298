using Thornvale.Server.Pvp;

namespace Thornvale.Server.Routes.Pvp;

/// <summary>The player attacks somebody's team.</summary>
class StartFight(PvpFights fights) : Route<ArenaPvpBattleStartMessage.Request, ArenaPvpBattleStartMessage.Response>
{
    public override string Name => NameOf<ArenaPvpBattleStartMessage>();

    protected override ArenaPvpBattleStartMessage.Response Handle(PlayerRequest player, ArenaPvpBattleStartMessage.Request request) => fights.Start(player, request);
}

sealed class OlderStartFight(PvpFights fights) : StartFight(fights)
{
    public override string Name => NameOf<StartPvpBattleMessage>();
}

/// <summary>He comes back.</summary>
class FinishFight(PvpFights fights) : Route<ArenaPvpBattleEndMessage.Request, ArenaPvpBattleEndMessage.Response>
{
    public override string Name => NameOf<ArenaPvpBattleEndMessage>();

    protected override ArenaPvpBattleEndMessage.Response Handle(PlayerRequest player, ArenaPvpBattleEndMessage.Request request) => fights.Finish(player, request);
}

sealed class OlderFinishFight(PvpFights fights) : FinishFight(fights)
{
    public override string Name => NameOf<FinishPvpBattleMessage>();
}

/// <summary>The player tries his own defence. Nothing depends on it.</summary>
sealed class StartTest(GameWorld world) : Route<StartTestPvpDefenseArenaBattleMessage.Request, StartTestPvpDefenseArenaBattleMessage.Response>
{
    protected override StartTestPvpDefenseArenaBattleMessage.Response Handle(PlayerRequest player, StartTestPvpDefenseArenaBattleMessage.Request request)
    {
        player.Change(s => s.Teams).UseTeam(nameof(BattleType.PVP_OFFENSE), request.LastUsedTeamId);
        return new() { BattleSpecialRules = world.RulesOf(GameWorld.Arena) };
    }
}

sealed class FinishTest : Route<FinishTestPvpDefenseArenaBattleMessage.Request>
{
    protected override void Handle(PlayerRequest player, FinishTestPvpDefenseArenaBattleMessage.Request request) { }
}
