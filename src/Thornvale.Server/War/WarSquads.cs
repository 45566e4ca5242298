using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>The squads in a guild's castle.</summary>
public sealed class WarSquads(GameWorld world, ComputedPlayers company, PlayerStore players)
{
    const int LongestName = 12;

    GuildWarConfig Rules => world.Config.GuildWarConfig;

    public static string IdOf(int owner, int index) => $"{owner}.{index}";

    /// <summary>The player's own squad, new or changed.</summary>
    public void Set(PlayerRequest player, GuildRecord guild, GuildSetTeamMessage.Request request)
    {
        var squads = guild.Details.WarData.TeamsCollection;
        var old = request.TeamId.Length > 0 ? squads.GetItem(request.TeamId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This squad is gone.") : null;
        Require(old == null || old.OwnerId == player.PlayerId, "This squad is not yours.");
        Require(old is null or { IsLocked: false, FieldId: "" }, "This squad stands on a field, or somebody has locked it.");
        Require(request.Name.Length == 0 || request.Name == old?.Name || Names.IsAllowed(request.Name, 1, LongestName), "A squad can't have this name.");
        var heroes = request.Heroes.Where(hero => hero > 0).ToArray();
        Require(heroes.Length == Rules.MaxHeroesInTeam && heroes.Distinct().Count() == heroes.Length && heroes.All(player.State.HeroCollection.ContainsKey),
            "A squad has another number of heroes, all different and yours.");
        var others = squads.AllItems.Where(squad => squad.OwnerId == player.PlayerId && squad != old).ToArray();
        Require(!others.SelectMany(HeroesOf).Intersect(heroes).Any(), "One of them belongs to another squad.");
        Require(player.State.DragonCollection.GetItem(request.DragonId) != null, "No squad fights without a dragon of yours.");
        var free = Enumerable.Range(0, Rules.MaxPlayerSquads).Where(place => !Array.Exists(others, other => other.Index == place));
        var index = old?.Index ?? free.OrderByDescending(place => place == request.Index).Cast<int?>().FirstOrDefault() // where he has made it, or else where there is room
            ?? throw new RequestRefused(ServerError.LIMIT_REACHED, "You have no room for another squad.");

        var squad = Describe(player.State, player.PlayerId, heroes, request.DragonId);
        (squad.Index, squad.Name, squad.LeaderIndex) = (index, request.Name, Math.Clamp(request.LeaderIndex, 0, heroes.Length - 1));
        (squad.WonFights, squad.LostFights, squad.TrapId) = (old?.WonFights ?? 0, old?.LostFights ?? 0, old?.TrapId ?? "");
        squads.SetItem(IdOf(player.PlayerId, index), squad);
        Lock(player, [.. others.Append(squad).SelectMany(HeroesOf)]);
    }

    /// <summary>Its owner hears of it when somebody else does that.</summary>
    public static void Dissolve(Consequences what, GuildRecord guild, string id)
    {
        var war = guild.Details.WarData;
        if (war.TeamsCollection.GetItem(id) is not { } squad) return;
        if (war.TrapsCollection.GetItem(squad.TrapId) is { } trap) trap.Used--;
        war.TeamsCollection.RemoveItem(id);
        if (ComputedPlayers.Has(squad.OwnerId)) return;
        var left = war.TeamsCollection.AllItems.Where(other => other.OwnerId == squad.OwnerId).SelectMany(HeroesOf).ToArray();
        if (what is PlayerRequest player && player.PlayerId == squad.OwnerId) Lock(player, left);
        else what.Do(squad.OwnerId, new WarSquadGone(left));
    }

    public static void DissolveAll(Consequences what, GuildRecord guild, int owner)
    {
        var squads = guild.Details.WarData.TeamsCollection;
        foreach (var id in squads.Keys.Where(id => squads.GetItem(id)?.OwnerId == owner).ToArray()) Dissolve(what, guild, id);
    }

    static IEnumerable<int> HeroesOf(TeamData squad) => squad.Heroes.OfType<GuildWarHero>().Select(hero => hero.Id);

    /// <summary>Who stands in a squad can't be given away.</summary>
    internal static void Lock(PlayerRequest player, IReadOnlyCollection<int> heroes)
    {
        foreach (var hero in player.State.HeroCollection.AllItems.Where(hero => hero.LockedBy.Contains(CapturingFeature.GUILD_WAR_TEAM) != heroes.Contains(hero.Id)))
        {
            var others = hero.LockedBy.Where(feature => feature != CapturingFeature.GUILD_WAR_TEAM);
            player.ChangeItem(s => s.HeroCollection, hero.Id).LockedBy = [.. heroes.Contains(hero.Id) ? others.Append(CapturingFeature.GUILD_WAR_TEAM) : others];
        }
    }

    /// <summary>Computed members who take part have a squad for every field: a strong one, and others without the rarest heroes.</summary>
    public void Prepare(GuildWarDetails war, int member)
    {
        if (war.GetTeamByIndex(member, 0).Length > 0 || company.Find(member) is not { } player) return;
        var heroes = player.State.HeroCollection.AllItems.OrderByDescending(hero => hero.Power).ToList();
        foreach (var (index, rarity) in new[] { CreatureRarity.RARE, CreatureRarity.EPIC, CreatureRarity.LEGENDARY }.Take(Rules.MaxPlayerSquads).Index())
        {
            var chosen = heroes.Where(hero => hero.Rarity <= rarity).DistinctBy(hero => hero.CreatureConfigId).Take(Rules.MaxHeroesInTeam).ToArray();
            if (chosen.Length < Rules.MaxHeroesInTeam) continue;
            heroes.RemoveAll(chosen.Contains);
            var squad = Describe(player.State, member, [.. chosen.Select(hero => hero.Id)], player.BestTeam.DragonId);
            (squad.Index, squad.Name) = (index, NameOf(member, index));
            war.TeamsCollection.SetItem(IdOf(member, index), squad);
        }
    }

    /// <summary>Members of one guild stand close together, and so call their squads differently.</summary>
    string NameOf(int member, int index) => world.Company.Squads is { Count: > 0 } names ? names[(Math.Abs(member) * Rules.MaxPlayerSquads + index) % names.Count] : "";

    public TeamData Describe(Gamestate state, int owner, IReadOnlyCollection<int> heroes, int dragon)
    {
        var creatures = heroes.Select(state.HeroCollection.GetItem).OfType<Creature>().ToArray();
        return new()
        {
            OwnerId = owner, Heroes = [.. creatures.Select(hero => Describe(state, hero))], Power = creatures.Sum(hero => hero.Power),
            Dragon = state.DragonCollection.GetItem(dragon) is { } owned ? new(owned.DragonConfigId, owned.Level) : null,
        };
    }

    GuildWarHero Describe(Gamestate state, Creature creature)
    {
        var (hero, worn) = (GuildWarHero.FromCreature(creature), creature.Equipment);
        hero.CreatureData = creature.DescribeStrength(world.Config);
        hero.Equipment = new()
        {
            Weapon = Gear(worn.Weapon), Head = Gear(worn.Head), Gloves = Gear(worn.Gloves),
            OffHand = Gear(worn.OffHand), Armor = Gear(worn.Armor), Shoes = Gear(worn.Shoes),
        };
        return hero;

        SimpleGear? Gear(int id) => state.GearCollection.GetItem(id) is not { } gear ? null
            : new() { Id = gear.Id, ConfigId = gear.ConfigId, Rarity = gear.Rarity, Stars = gear.Stars, Level = gear.Level };
    }

    /// <summary>The squad as strong as its heroes are now; null when one of them is gone, from the player or from the world.</summary>
    public TeamData? Renew(TeamData squad)
    {
        if (players.Look(squad.OwnerId) is not { } state || !HeroesOf(squad).All(IsThere)) return null;
        var renewed = squad.Copy();
        var now = Describe(state, squad.OwnerId, [.. HeroesOf(squad)],
            state.DragonCollection.Keys.FirstOrDefault(id => state.DragonCollection.GetItem(id)?.DragonConfigId == squad.Dragon?.DragonConfigId));
        (renewed.Heroes, renewed.Power, renewed.Dragon) = (now.Heroes, now.Power, now.Dragon ?? squad.Dragon);
        return renewed;

        bool IsThere(int id) => world.Config.CreaturesConfig.GetCreatureConfig(state.HeroCollection.GetItem(id)?.CreatureConfigId) != null;
    }

    public void Place(GuildRecord guild, string id, string field)
    {
        var (squad, rules, all) = (WarBook.SquadOf(guild, id), FieldOf(field), guild.Details.WarData.TeamsCollection);
        Require(squad is { FieldId: "", IsLocked: false }, "This squad stands on a field already, or somebody has locked it.");
        Require(TakesPart(guild.Details.WarData, squad), "Its owner sits this war out.");
        Require(RarityOf(squad) <= rules.MaxRarity, "Its heroes are too rare for this field.");
        Require(all.AllItems.Count(other => other.FieldId == field) < rules.Limit, "This field is full.");
        squad.FieldId = field;
    }

    /// <summary>Puts squads of those who take part on all fields.</summary>
    public void Fill(GuildWarDetails castle)
    {
        foreach (var field in Fields) Fill(castle, field, CreatureRarity.LEGENDARY);
    }

    /// <summary>Those for which fewer squads come into question are filled first, then those where attackers come first.</summary>
    IEnumerable<string> Fields => world.Config.GuildWarInteractiveFieldsConfig.OrderBy(rules => rules.Value.MaxRarity).ThenBy(rules => rules.Value.DisplayIndexOwn)
        .Select(rules => rules.Key);

    /// <summary>
    /// Of the free squads whose heroes may stand there the rarest ones come first, then the strongest: others are needed elsewhere. Whichever field a leader fills
    /// first, the squads that fields before it need come last.
    /// </summary>
    /// <returns>Who has come.</returns>
    public List<string> Fill(GuildWarDetails castle, string field, CreatureRarity rarity)
    {
        var all = castle.TeamsCollection;
        List<string> free =
        [
            .. all.Keys.Where(id => all.GetItem(id) is { FieldId: "", IsLocked: false } squad && TakesPart(castle, squad))
                .OrderByDescending(id => RarityOf(all.GetItem(id)!)).ThenByDescending(id => all.GetItem(id)!.Power),
        ];
        var needed = new List<string>();
        foreach (var before in Fields.TakeWhile(other => other != field)) needed.AddRange(Choose(free.Except(needed), before, CreatureRarity.LEGENDARY));
        var chosen = Choose(free.Except(needed).Concat(Enumerable.Reverse(needed)), field, rarity);
        foreach (var id in chosen) all.GetItem(id)!.FieldId = field;
        return chosen;

        List<string> Choose(IEnumerable<string> squads, string field, CreatureRarity rarity)
        {
            var rules = FieldOf(field);
            return [.. squads.Where(id => RarityOf(all.GetItem(id)!) <= rarity && RarityOf(all.GetItem(id)!) <= rules.MaxRarity)
                .Take(Math.Max(0, rules.Limit - all.AllItems.Count(squad => squad.FieldId == field)))];
        }
    }

    /// <summary>Lays the traps that are left under the strongest squads on the fields.</summary>
    public static void LayTraps(GuildWarDetails castle)
    {
        var traps = castle.TrapsCollection;
        foreach (var squad in castle.TeamsCollection.AllItems.Where(squad => squad is { FieldId.Length: > 0, TrapId: "" }).OrderByDescending(squad => squad.Power))
        {
            if (Array.Find(traps.Keys, id => traps.GetItem(id)!.Used < traps.GetItem(id)!.Total) is not { } left) return;
            squad.TrapId = left;
            traps.GetItem(left)!.Used++;
        }
    }

    /// <summary>Squads of members who sit the war out make room for others.</summary>
    /// <returns>Whether there were any.</returns>
    public static bool ClearFields(GuildWarDetails castle)
    {
        var idle = castle.TeamsCollection.AllItems.Where(squad => squad.FieldId.Length > 0 && !TakesPart(castle, squad)).ToArray();
        foreach (var squad in idle) (squad.FieldId, squad.IsLocked) = ("", false);
        return idle.Length > 0;
    }

    static bool TakesPart(GuildWarDetails castle, TeamData squad) =>
        castle.MembersParticipatedStatus.GetValueOrDefault(squad.OwnerId, MemberParticipationStatus.INACTIVE) == MemberParticipationStatus.ACTIVE;

    public InteractiveFieldConfig FieldOf(string id) => world.Config.GuildWarInteractiveFieldsConfig.GetValueOrDefault(id)
        ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such field.");

    public CreatureRarity RarityOf(TeamData squad) => squad.Heroes.OfType<GuildWarHero>()
        .Max(hero => world.Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId)?.Rarity ?? 0);

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}

/// <summary>Somebody has dissolved a squad of the player, or the player belongs to its guild no more.</summary>
sealed record WarSquadGone(int[] HeroesLeft);

sealed class WarSquadsGo : Deed<WarSquadGone>
{
    protected override void Reach(PlayerRequest receiver, WarSquadGone what)
    {
        WarSquads.Lock(receiver, what.HeroesLeft);
        receiver.Tell<WarUnlockHeroesBroadcast>(receiver.PlayerId);
    }
}
