using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>The fields, and what the player may do with the squads there.</summary>
public sealed class GuildWarFieldsService(GuildsService guilds, GuildWarService war, GameConfig config, GuildWarState state)
{
    public WarActionResult CanPlaceTeamOnField() =>
        Check(GuildAction.PLACE_ANY_TEAM_ON_FIELD_RESTRICTED, GuildAction.PLACE_ANY_TEAM_ON_FIELD, restrictedIn: [WarPhase.PLANNING]);

    public WarActionResult CanRemoveTeamFromField(string teamId)
    {
        var result = Check(GuildAction.REMOVE_ANY_TEAM_FROM_FIELD_RESTRICTED, GuildAction.REMOVE_ANY_TEAM_FROM_FIELD,
            restrictedIn: [WarPhase.PLANNING, WarPhase.WAR]);
        if (result is WarActionResult.WRONG_PHASE or WarActionResult.NOT_PARTICIPATING) return result;
        return IsLocked(teamId) && !CanUnlockTeam(teamId).Success() ? WarActionResult.TEAM_LOCKED : result;
    }

    public WarActionResult CanUnlockTeam(string teamId)
    {
        var isOwn = war.GetTeamData(teamId)?.OwnerId == war.CurrentUserId;
        return Check(GuildAction.TEAM_UNLOCK_RESTRICTED, isOwn ? GuildAction.TEAM_UNLOCK : GuildAction.TEAM_UNLOCK_RESTRICTED,
            restrictedIn: [WarPhase.PLANNING, WarPhase.WAR]);
    }

    public WarActionResult CanLockTeam() => Check(GuildAction.TEAM_LOCK, GuildAction.TEAM_LOCK, restrictedIn: []);

    bool IsLocked(string teamId) => war.GetTeamState(teamId)?.IsLocked ?? war.GetTeamData(teamId)?.IsLocked == true;

    /// <param name="usual">Enough but in some phases.</param>
    WarActionResult Check(GuildAction always, GuildAction usual, WarPhase[] restrictedIn) => war.CurrentPhase switch
    {
        WarPhase.UNDEFINED or WarPhase.FINISHED => WarActionResult.WRONG_PHASE,
        > WarPhase.PRE_SIGN_UP when !war.IsParticipating() => WarActionResult.NOT_PARTICIPATING,
        _ when guilds.IsActionPossible(always) => WarActionResult.OK,
        var phase => !restrictedIn.Contains(phase) && guilds.IsActionPossible(usual) ? WarActionResult.OK : WarActionResult.LACK_OF_PERMISSIONS,
    };

    InteractiveFieldConfig? Find(FieldIdType id) => config.GuildWarInteractiveFieldsConfig.GetValueOrDefault(id.InteractiveId);

    /// <summary>How many squads it holds.</summary>
    public int GetMaxFieldTeams(FieldIdType id) => Find(id)?.Limit ?? 0;
    public CreatureRarity GetMaxFieldRarity(FieldIdType id) => Find(id)?.MaxRarity ?? 0;

    /// <summary>What the player's guild would gain by taking it; nothing for a field that it holds.</summary>
    public int GetPointsForCapture(FieldIdType id) =>
        GetFieldState(id) is { } field && field.GuildCurrentOwner != war.GuildId ? Find(id)?.GetPointsForCapture(field, war.GuildId) ?? 0 : 0;

    /// <summary>Its number on the map.</summary>
    public int GetDisplayIndexForField(FieldIdType id) => (id.OppositeSide ? Find(id)?.DisplayIndexOpposite : Find(id)?.DisplayIndexOwn) ?? 0;

    /// <summary>What it is, such as "gate".</summary>
    public string GetFieldName(FieldIdType id) => Find(id)?.FieldName ?? "";

    public WebViewHelpContent GetWebContentForField(FieldIdType id) => GetFieldName(id) switch
    {
        "campfire" => WebViewHelpContent.GUILD_WARS_CAMPFIRE,
        "camp" => WebViewHelpContent.GUILD_WARS_CAMP,
        "tower" => WebViewHelpContent.GUILD_WARS_TOWER,
        "gate" => WebViewHelpContent.GUILD_WARS_GATE,
        "treasure_house" => WebViewHelpContent.GUILD_WARS_TREASURY,
        _ => WebViewHelpContent.GUILD_WARS,
    };

    /// <summary>Null outside the war.</summary>
    public GuildWarFieldState? GetFieldState(FieldIdType id) =>
        war.CurrentPhase == WarPhase.WAR && war.GetUniqueFieldIdType(id) is { Length: > 0 } key ? state.WarState.FieldStateCollection.GetItem(key) : null;

    public bool IsFieldOwned(FieldIdType id) => war.CurrentPhase == WarPhase.WAR ? GetFieldState(id)?.GuildCurrentOwner == war.GuildId : !id.OppositeSide;
}
