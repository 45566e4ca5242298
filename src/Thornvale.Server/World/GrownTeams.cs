namespace Thornvale.Server.World;

/// <summary>Heroes with real gear, relics, skill trees and awakening.</summary>
public sealed class GrownTeams(GameWorld world)
{
    readonly HeroRecords _records = new(world);

    /// <summary>Heroes who own nothing together but their team.</summary>
    /// <param name="choice">For each place heroes take the piece that makes them strongest, of so many.</param>
    /// <param name="rarity">Of the gear; left to chance when there is none.</param>
    public BattlefieldTeamData Create(Growth growth, IReadOnlyList<string> heroes, int level, Random random, int choice, CreatureRarity? rarity = null)
    {
        var (team, state) = (new BattleBuilder(world.Config, world.Creatures).CreateTeam(heroes, level), new Gamestate());
        foreach (var hero in team.GetAllCreatures())
        {
            Grow(state, hero, growth, random, choice, rarity);
            hero.PassiveAbilities = hero.GetBattleAbilities(world.Config);
        }
        return team;
    }

    /// <summary>A hero gets what others of his level have. What he wears belongs to the player.</summary>
    public void Grow(Gamestate state, Creature hero, Growth growth, Random random, int choice, CreatureRarity? rarity = null)
    {
        hero.Awakening = growth.Awakening;
        hero.SkillTrees = [.. world.SkillTrees.Values.Select(tree => Grow(tree, growth.Trees))];
        if (growth.Relic > 0)
        {
            var relics = world.Config.RelicsConfig.Relics;
            hero.Relic = new() { ConfigId = relics[random.Next(relics.Count)].RelicId, Level = growth.Relic - 1 };
        }
        if (growth.Gear.Stars > 0) Dress(hero, growth.Gear.Stars, growth.Gear.Level, state, new(world, random), choice, rarity);
        _records.Complete(state, hero);
    }

    public static SkillTree GrowFully(HeroSkillTreeConfig tree) => Grow(tree, share: 1);

    static SkillTree Grow(HeroSkillTreeConfig tree, float share) => new()
    {
        Id = tree.Id,
        MainStatLevel = (int)Math.Round(tree.MaxStatLevel * Math.Min(1, share * 2)),
        OwnedNodes = [.. Enumerable.Range(0, (int)(tree.AllNodes.Count * Math.Max(0, share * 2 - 1)))],
    };

    void Dress(Creature hero, int stars, int level, Gamestate state, GearSmith smith, int choice, CreatureRarity? rarity)
    {
        var equipment = hero.Equipment;
        foreach (var place in world.Config.GearConfig.GroupBy(gear => gear.SlotType))
        {
            string[] kinds = [.. place.Select(gear => gear.GearConfigId)];
            var best = Enumerable.Range(0, choice).Select(_ => Forge(kinds, state.GearCollection.Keys.Length + 1)).MaxBy(PowerOf)!;
            best.UsedBy = hero.Id;
            state.GearCollection.SetItem(best.Id, best);
            equipment.Equip(place.Key, best.Id);
        }
        hero.Equipment = equipment;

        Gear Forge(string[] kinds, int id)
        {
            var found = smith.Find(kinds, stars, stars, rarity == null ? null : [rarity.Value]);
            var gear = smith.Make(id, found.Name, found.Rarity, stars);
            for (int i = 0; i < level; i++) smith.Improve(gear);
            return gear;
        }

        int PowerOf(Gear gear)
        {
            var dressed = hero.Clone();
            dressed.Add(hero.Sum([gear.MainStat, .. gear.AdditionalStats]).ToStats());
            return CreatureBuilder.PowerOf(dressed);
        }
    }
}
