using Thornvale.Server.Company;

namespace Thornvale.Server.War;

/// <summary>What a squad is: heroes of one player, as strong as they are now.</summary>
public sealed class WarSquads(GameWorld world, ComputedPlayers company, PlayerStore players)
{
    GuildWarConfig Rules => world.Config.GuildWarConfig;

    public static string IdOf(int owner, int index) => $"{owner}.{index}";

    public static IEnumerable<int> HeroesOf(TeamData squad) => squad.Heroes.OfType<GuildWarHero>().Select(hero => hero.Id);

    /// <summary>That of its rarest hero.</summary>
    public CreatureRarity RarityOf(TeamData squad) => squad.Heroes.OfType<GuildWarHero>()
        .Max(hero => world.Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId)?.Rarity ?? 0);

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
        var dragon = Array.Find(state.DragonCollection.Keys, id => state.DragonCollection.GetItem(id)?.DragonConfigId == squad.Dragon?.DragonConfigId);
        var (renewed, now) = (squad.Copy(), Describe(state, squad.OwnerId, [.. HeroesOf(squad)], dragon));
        (renewed.Heroes, renewed.Power, renewed.Dragon) = (now.Heroes, now.Power, now.Dragon ?? squad.Dragon);
        return renewed;

        bool IsThere(int id) => world.Config.CreaturesConfig.GetCreatureConfig(state.HeroCollection.GetItem(id)?.CreatureConfigId) != null;
    }

    /// <summary>Computed members who take part have a squad for every field: a strong one, and others without the rarest heroes.</summary>
    public void Prepare(GuildWarDetails castle, int member)
    {
        if (castle.GetTeamByIndex(member, 0).Length > 0 || company.Find(member) is not { } player) return;
        var heroes = player.State.HeroCollection.AllItems.OrderByDescending(hero => hero.Power).ToList();
        foreach (var (index, rarity) in new[] { CreatureRarity.RARE, CreatureRarity.EPIC, CreatureRarity.LEGENDARY }.Take(Rules.MaxPlayerSquads).Index())
        {
            var chosen = heroes.Where(hero => hero.Rarity <= rarity).DistinctBy(hero => hero.CreatureConfigId).Take(Rules.MaxHeroesInTeam).ToArray();
            if (chosen.Length < Rules.MaxHeroesInTeam) continue;
            heroes.RemoveAll(chosen.Contains);
            var squad = Describe(player.State, member, [.. chosen.Select(hero => hero.Id)], player.BestTeam.DragonId);
            (squad.Index, squad.Name) = (index, NameOf(member, index));
            castle.TeamsCollection.SetItem(IdOf(member, index), squad);
        }
    }

    /// <summary>Members of one guild stand close together, and so call their squads differently.</summary>
    string NameOf(int member, int index)
    {
        var names = world.Company.Squads;
        return names.Count == 0 ? "" : names[(Math.Abs(member) * Rules.MaxPlayerSquads + index) % names.Count];
    }
}
