namespace Thornvale.Combat.Engine;

/// <summary>The developer tools' way into a running battle.</summary>
public interface IDebugRequest
{
    IBattleFieldAction Execute(BattlefieldContext battlefieldContext);
}

public sealed class KillCreatureDebugRequest(CreatureBattleState creature, int sourceId) : IDebugRequest
{
    public IBattleFieldAction Execute(BattlefieldContext battlefieldContext)
    {
        var action = new DebugRefreshAction();
        BattleDebugSystem.ForceKill(creature, sourceId, action.Changes);
        return action;
    }
}

public sealed class KillTeamDebugRequest(BattleTeam battleTeam, int sourceId) : IDebugRequest
{
    public IBattleFieldAction Execute(BattlefieldContext battlefieldContext)
    {
        var action = new DebugRefreshAction();
        foreach (var creature in battlefieldContext.GetTeam(battleTeam).AllCreatures())
            BattleDebugSystem.ForceKill(creature, sourceId, action.Changes);
        return action;
    }
}
