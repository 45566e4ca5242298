using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Where squads will stand when the war begins.</summary>
public sealed class CastleFields(GameWorld world, WarSquads squads)
{
    public void Place(GuildRecord guild, string id, string field)
    {
        var (squad, castle, rules) = (WarBook.SquadOf(guild, id), guild.Details.WarData, RulesOf(field));
        WarBook.Require(squad is { FieldId: "", IsLocked: false }, "This squad stands on a field already, or somebody has locked it.");
        WarBook.Require(TakesPart(castle, squad), "Its owner sits this war out.");
        WarBook.Require(squads.RarityOf(squad) <= rules.MaxRarity, "Its heroes are too rare for this field.");
        WarBook.Require(RoomOn(castle, field) > 0, "This field is full.");
        squad.FieldId = field;
    }

    /// <summary>Puts squads of those who take part on all fields.</summary>
    public void Fill(GuildWarDetails castle)
    {
        foreach (var field in InOrder) Fill(castle, field, CreatureRarity.LEGENDARY);
    }

    /// <summary>Those for which fewer squads come into question are filled first, then those where attackers come first.</summary>
    IEnumerable<string> InOrder => world.Config.GuildWarInteractiveFieldsConfig
        .OrderBy(rules => rules.Value.MaxRarity).ThenBy(rules => rules.Value.DisplayIndexOwn).Select(rules => rules.Key);

    /// <summary>
    /// Of the free squads whose heroes may stand there the rarest ones come first, then the strongest: others are needed elsewhere.
    /// Whichever field a leader fills first, the squads that fields before it need come last.
    /// </summary>
    /// <returns>Who has come.</returns>
    public List<string> Fill(GuildWarDetails castle, string field, CreatureRarity rarity)
    {
        var all = castle.TeamsCollection;
        List<string> free =
        [
            .. all.Keys.Where(id => all.GetItem(id) is { FieldId: "", IsLocked: false } squad && TakesPart(castle, squad))
                .OrderByDescending(id => squads.RarityOf(all.GetItem(id)!)).ThenByDescending(id => all.GetItem(id)!.Power),
        ];
        var needed = new List<string>();
        foreach (var before in InOrder.TakeWhile(other => other != field)) needed.AddRange(Choose(free.Except(needed), before, CreatureRarity.LEGENDARY));
        var chosen = Choose(free.Except(needed).Concat(Enumerable.Reverse(needed)), field, rarity);
        foreach (var id in chosen) all.GetItem(id)!.FieldId = field;
        return chosen;

        List<string> Choose(IEnumerable<string> candidates, string field, CreatureRarity rarity)
        {
            var most = RulesOf(field).MaxRarity < rarity ? RulesOf(field).MaxRarity : rarity;
            return [.. candidates.Where(id => squads.RarityOf(all.GetItem(id)!) <= most).Take(RoomOn(castle, field))];
        }
    }

    /// <summary>Nothing is left there that a person has to do.</summary>
    public bool AreReady(GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        int[] people = [.. guild.People.Where(person => WarParticipants.IsActive(guild, person))];
        // A computed leader fills the fields when the war begins, with the squads that members have made until then.
        if (guild.IsLedByCompany && !Array.Exists(people, person => MayPlace(guild, person)))
            return people.All(person => castle.TeamsCollection.AllItems.Count(squad => squad.OwnerId == person) == world.Config.GuildWarConfig.MaxPlayerSquads);
        return world.Config.GuildWarInteractiveFieldsConfig.Keys.All(field => RoomOn(castle, field) == 0)
            && (guild.IsLedByCompany || castle.TrapsCollection.AllItems.All(trap => trap.Used >= trap.Total));
    }

    bool MayPlace(GuildRecord guild, int person) =>
        world.Config.GuildsConfig.GetRankInfo(guild[person].Rank).HasPermission(GuildAction.PLACE_ANY_TEAM_ON_FIELD);

    int RoomOn(GuildWarDetails castle, string field) =>
        Math.Max(0, RulesOf(field).Limit - castle.TeamsCollection.AllItems.Count(squad => squad.FieldId == field));

    InteractiveFieldConfig RulesOf(string field) => world.Config.GuildWarInteractiveFieldsConfig.GetValueOrDefault(field)
        ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such field.");

    /// <summary>Lays the traps that are left under the strongest squads on the fields.</summary>
    public static void LayTraps(GuildWarDetails castle)
    {
        var traps = castle.TrapsCollection;
        var squads = castle.TeamsCollection.AllItems.Where(squad => squad is { FieldId.Length: > 0, TrapId: "" });
        foreach (var squad in squads.OrderByDescending(squad => squad.Power))
        {
            if (Array.Find(traps.Keys, id => traps.GetItem(id)!.Used < traps.GetItem(id)!.Total) is not { } left) return;
            squad.TrapId = left;
            traps.GetItem(left)!.Used++;
        }
    }

    /// <summary>Squads of members who sit the war out make room for others, and come back with their owners.</summary>
    /// <returns>Whether there were any.</returns>
    public bool Clear(GuildRecord guild)
    {
        var (castle, places) = (guild.Details.WarData, guild.War.Places);
        var all = castle.TeamsCollection;
        string[] idle = [.. all.Keys.Where(id => all.GetItem(id) is { FieldId.Length: > 0 } squad && !TakesPart(castle, squad))];
        foreach (var id in idle)
        {
            var squad = all.GetItem(id)!;
            places[id] = squad.FieldId;
            (squad.FieldId, squad.IsLocked) = ("", false);
        }
        string[] back = [.. places.Keys.Where(id => all.GetItem(id) is not { } squad || TakesPart(castle, squad))];
        foreach (var id in back)
        {
            places.Remove(id, out var field);
            if (all.GetItem(id) is { FieldId: "" } squad && squads.RarityOf(squad) <= RulesOf(field!).MaxRarity && RoomOn(castle, field!) > 0) squad.FieldId = field!;
        }
        return idle.Length + back.Length > 0;
    }

    static bool TakesPart(GuildWarDetails castle, TeamData squad) =>
        castle.MembersParticipatedStatus.GetValueOrDefault(squad.OwnerId, MemberParticipationStatus.INACTIVE) == MemberParticipationStatus.ACTIVE;
}
