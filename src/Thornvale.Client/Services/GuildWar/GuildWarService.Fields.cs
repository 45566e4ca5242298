using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    FieldStateCollection LiveFields => state.WarState.FieldStateCollection;

    public GuildWarMapConfig GetMapConfig() => WarMap.Layout;

    /// <summary>The own half before the war, and both in it.</summary>
    public IEnumerable<FieldIdType> GetFieldIdsForActivePhase() => CurrentPhase == WarPhase.WAR
        ? LiveFields.Keys.Select(GetFieldId)
        : config.GuildWarInteractiveFieldsConfig.Keys.Select(id => new FieldIdType(id, false));

    /// <summary>An empty one for a field that this war does not have.</summary>
    public FieldIdType GetFieldId(string uniqueFieldId) =>
        LiveFields.GetItem(uniqueFieldId) is { } field ? new(field.InteractiveFieldId, field.GuildBaseOwner != gamestate.ClanId) : new("", false);

    /// <summary>By which the server knows the field in this war. An empty text while the war has no such field, as when it has only just begun.</summary>
    public string GetUniqueFieldIdType(FieldIdType id) => Array.Find(LiveFields.Keys, key => GetFieldId(key) == id) ?? "";

    /// <summary>The player's guild can get there from what it holds.</summary>
    public bool PathExists(FieldIdType id) => PathExists(id, clock.CurrentServerTime);

    /// <summary>When the way to a field opens because fields between have been the guild's for long enough. Null when it has to win some first, or has no time.</summary>
    public long? GetWayOpening(FieldIdType id) => LiveFields.AllItems.Select(field => (long?)field.GracePeriodTimestamp).Order()
        .FirstOrDefault(end => end > clock.CurrentServerTime && end < CurrentPhaseEndTimestamp && PathExists(id, end.Value));

    bool PathExists(FieldIdType id, long when) => GetUniqueFieldIdType(id) is { Length: > 0 } field
        && new WarPaths(LiveFields, _mapConnections, gamestate.ClanId, when).PathExists(field, features.IsFeatureActive(GuildWarFeatures.BASE_INTERACTIVE_FIELD));
}
