using Thornvale.Core.Rules.GuildWar;

namespace Thornvale.Server.War;

/// <summary>The fields on the map of a war: who gets there, who stands there, and whose they become.</summary>
public sealed class WarFields(GameWorld world, WarSquads squads, WarNews news)
{
    public InteractiveFieldConfig RulesOf(WarRecord war, string fieldId) =>
        world.Config.GuildWarInteractiveFieldsConfig[war.Fields.GetItem(fieldId)!.InteractiveFieldId];

    public bool CanReach(WarRecord war, WarSide side, string fieldId, long now) =>
        war.Fields.GetItem(fieldId) is { } field && field.GuildCurrentOwner != side.GuildId && now >= field.GracePeriodTimestamp
            && new WarPaths(war.Fields, war.Connections, side.GuildId, now).PathExists(fieldId, hasBase: false);

    /// <summary>A free squad defends a field that its guild holds.</summary>
    public void Place(WarRecord war, WarSide side, string squadId, string fieldId)
    {
        WarBook.Require(CanPlace(war, side, squadId, fieldId, CreatureRarity.LEGENDARY), "This squad can't go there.");
        war.Squads.GetItem(squadId)!.UniqueFieldId = fieldId;
    }

    /// <summary>Puts free squads on all fields that the guild holds.</summary>
    public void Fill(WarRecord war, WarSide side)
    {
        foreach (var field in war.Fields.Keys.Where(field => war.IsHeldBy(side, field)).OrderBy(field => RulesOf(war, field).MaxRarity))
            Fill(war, side, field, CreatureRarity.LEGENDARY);
    }

    /// <returns>Who has come.</returns>
    public List<string> Fill(WarRecord war, WarSide side, string fieldId, CreatureRarity rarity)
    {
        var placed = new List<string>();
        foreach (var (squad, _) in side.Squads.OrderByDescending(squad => squads.RarityOf(squad.Value)).ThenByDescending(squad => squad.Value.Power))
        {
            if (!CanPlace(war, side, squad, fieldId, rarity)) continue;
            war.Squads.GetItem(squad)!.UniqueFieldId = fieldId;
            placed.Add(squad);
        }
        return placed;
    }

    bool CanPlace(WarRecord war, WarSide side, string squadId, string fieldId, CreatureRarity rarity)
    {
        if (!war.IsHeldBy(side, fieldId) || side.Squads.GetValueOrDefault(squadId) is not { } team) return false;
        var rules = RulesOf(war, fieldId);
        return war.Squads.GetItem(squadId) is { UniqueFieldId: "", IsLocked: false }
            && squads.RarityOf(team) <= rarity && squads.RarityOf(team) <= rules.MaxRarity
            && war.Squads.AllItems.Count(squad => squad.UniqueFieldId == fieldId) < rules.Limit;
    }

    /// <summary>A field without defenders changes hands. Its squads go home, where they recover.</summary>
    /// <returns>The points that it brings.</returns>
    public int Take(Consequences what, WarRecord war, WarSide side, string fieldId)
    {
        foreach (var squad in war.Squads.AllItems.Where(squad => squad.UniqueFieldId == fieldId))
            (squad.UniqueFieldId, squad.IsLocked, squad.IsDefeated, squad.HeroesHealth) = ("", false, false, []);
        var field = war.Fields.GetItem(fieldId)!;
        var points = RulesOf(war, fieldId).GetPointsForCapture(field, side.GuildId);
        field.WasCaptured |= field.GuildBaseOwner != side.GuildId;
        (field.GuildCurrentOwner, field.GracePeriodTimestamp) = (side.GuildId, what.Now + world.Economy.War.FieldGrace);
        (field.HasAim, field.AimType) = (false, FieldAimType.NONE);
        war.PointsOf(side).GuildPoints += points;
        news.Taken(what, war, side, fieldId, points);
        return points;
    }
}
