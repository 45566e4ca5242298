using Thornvale.Client.Services.GuildWar;
using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The fields of both halves. Before the war there is nothing to see of the other one.</summary>
public sealed class WarFields(GuildWarService war, GuildWarFieldsService fields, ActiveFeaturesService features)
{
    public List<FieldInfo> Read() => war.CurrentPhase == WarPhase.WAR
        ? [.. war.GetFieldIdsForActivePhase().Select(InWar).OfType<FieldInfo>()]
        : [.. war.GetFieldIdsForActivePhase().Select(Own), .. war.GetFieldIdsForActivePhase().Select(Opposite)];

    FieldInfo? InWar(FieldIdType id)
    {
        if (fields.GetFieldState(id) is not { } state) return null;
        var (teams, owned) = (war.GetTeamIdsForField(id).ConvertAll(war.GetTeamState), state.GuildCurrentOwner == war.GuildId);
        var (isTreasury, hasBonus) = (id.InteractiveId == WarMap.TreasureHouse, id.OppositeSide && !owned && !state.WasCaptured);
        var isNewSystem = features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM);
        return new(id)
        {
            DisplayIndex = fields.GetDisplayIndexForField(id), Owned = owned, Available = owned || war.PathExists(id),
            UnderAttack = teams.Any(team => team is { InBattle: true } && team.OffenderUserId != war.CurrentUserId),
            HasAim = state.HasAim && !owned, AimType = state.AimType, WasCaptured = state.WasCaptured, GracePeriodTimestamp = state.GracePeriodTimestamp,
            TeamSlotsCount = fields.GetMaxFieldTeams(id), TotalTeamsCount = teams.Count, ActiveTeamsCount = teams.Count(team => team is { IsDefeated: false }),
            TreasuryIds = isTreasury && isNewSystem ? DescribeTreasury(id, state.WasCaptured) : "",
            BonusPoints = hasBonus ? fields.GetPointsForCapture(id) : 0, BonusChests = hasBonus && isTreasury && !isNewSystem ? war.BonusTreasureChests : 0,
        };
    }

    static string DescribeTreasury(FieldIdType id, bool wasCaptured) => (id.OppositeSide, wasCaptured) switch
    {
        (false, false) => "guild_war.field.maintained",
        (false, true) => "guild_war.field.lost",
        (true, true) => "guild_war.field.captured",
        _ => "",
    };

    FieldInfo Own(FieldIdType id)
    {
        var teams = war.GetTeamIdsForField(id).Count;
        return new(id)
        {
            DisplayIndex = fields.GetDisplayIndexForField(id), Owned = true, Available = true, TeamSlotsCount = fields.GetMaxFieldTeams(id), TotalTeamsCount = teams,
            ActiveTeamsCount = teams,
        };
    }

    FieldInfo Opposite(FieldIdType own)
    {
        var id = own with { OppositeSide = true };
        return new(id) { DisplayIndex = fields.GetDisplayIndexForField(id) };
    }
}
