using Thornvale.Client.Services.Guilds;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>What the player may do with the squads in the castle.</summary>
public sealed class GuildWarCastleService(GuildsService guilds, GuildWarService war, GameConfig config)
{
    /// <summary>Whether squads can change at all, for the player.</summary>
    bool IsOpen => war.CurrentPhase switch
    {
        WarPhase.UNAVAILABLE or WarPhase.PRE_SIGN_UP => true,
        WarPhase.POST_SIGN_UP or WarPhase.PREPARATION or WarPhase.PLANNING => war.IsParticipating(),
        _ => false,
    };

    public bool CanAddTeam() => IsOpen && war.IsParticipating();
    /// <summary>The player takes part, and has yet to make a squad.</summary>
    public bool IsWaitingForSquad() => CanAddTeam() && war.GetTeamsForUser(war.CurrentUserId).Count == 0;

    public bool CanEditTeam(string teamId) => IsOpen && IsFree(teamId) && IsOwn(teamId);

    public bool CanDeleteTeam(string teamId)
    {
        var own = war.CurrentPhase == WarPhase.PLANNING ? GuildAction.REMOVE_OWN_WAR_TEAM_RESTRICTED : GuildAction.REMOVE_OWN_WAR_TEAM;
        return IsOpen && IsFree(teamId) && (guilds.IsActionPossible(GuildAction.REMOVE_ANY_WAR_TEAM) || IsOwn(teamId) && guilds.IsActionPossible(own));
    }

    public string GetCastleBackground() => config.GuildWarConfig.CastleTeamBackground;

    bool IsOwn(string teamId) => war.GetTeamData(teamId)?.OwnerId == war.CurrentUserId;

    /// <summary>It stands on no field, and nobody has locked it.</summary>
    bool IsFree(string teamId) => war.GetTeamData(teamId) is { IsLocked: false, FieldId: "" };
}
