using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>The marks by which leaders tell where to attack.</summary>
public sealed class GuildWarFieldAimService(GuildsService guilds, GuildWarService war, GuildWarMessages messages, GuildWarState state, GameConfig config,
    ActiveFeaturesService features)
{
    /// <summary>On fields of the opponent.</summary>
    public int GetPlacedAimAmount() => state.WarState.FieldStateCollection.AllItemsEnumerable.Count(field => field.HasAim && field.GuildCurrentOwner != war.GuildId);
    public int GetMaxAimAmount() => config.GuildWarConfig.AimLimit;
    public FieldAimType GetAimTypeForField(FieldIdType id) => Find(id)?.AimType ?? FieldAimType.NONE;

    GuildWarFieldState? Find(FieldIdType id) => state.WarState.FieldStateCollection.GetItem(war.GetUniqueFieldIdType(id));

    public CanPlaceAimActionResult CanSetAim(FieldIdType id)
    {
        if (!war.IsParticipating()) return CanPlaceAimActionResult.NOT_PARTICIPATING;
        if (war.CurrentPhase != WarPhase.WAR || Find(id) is not { } field) return CanPlaceAimActionResult.WRONG_PHASE;
        if (field.GuildCurrentOwner == war.GuildId) return CanPlaceAimActionResult.WRONG_FIELD;
        if (!guilds.IsActionPossible(GuildAction.PLACE_AIM)) return CanPlaceAimActionResult.LACK_OF_PERMISSIONS;
        return field.HasAim || GetPlacedAimAmount() < GetMaxAimAmount() ? CanPlaceAimActionResult.OK : CanPlaceAimActionResult.OVER_LIMIT;
    }

    public async Task<Result> SetAim(FieldIdType id, FieldAimType aimType, CancellationToken cancel = default)
    {
        var enable = features.IsFeatureActive(GuildWarFeatures.AIM_TYPES) ? aimType != FieldAimType.NONE : Find(id)?.HasAim == false;
        return await messages.SetFieldAim.DecideAsync(new() { FieldId = war.GetUniqueFieldIdType(id), AimType = aimType, AimEnable = enable }, cancel);
    }
}
