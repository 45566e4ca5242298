using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>How far heroes have come beside their levels.</summary>
/// <param name="Trees">How much of the skill trees has grown.</param>
/// <param name="Gear">The stars of the gear, and its level.</param>
/// <param name="Relic">The relic's level, from 1.</param>
sealed record Growth(string Name, int Awakening = 0, float Trees = 0, (int Stars, int Level) Gear = default, int Relic = 0);

/// <summary>Teams with real gear, relics, skill trees and awakening.</summary>
sealed class GrownTeams(SampleWorld world)
{
    readonly GameWorld _rules = new(world.Content);

    /// <param name="choice">For each place heroes take the piece that makes them strongest, of so many.</param>
    /// <param name="rarity">Of the gear; left to chance when there is none.</param>
    public BattlefieldTeamData Create(Growth growth, IReadOnlyList<string> heroes, int level, Random random, int choice, CreatureRarity? rarity = null)
    {
        var team = world.Battles.CreateTeam(heroes, level);
        var (state, smith, records) = (new Gamestate(), new GearSmith(_rules, random), new HeroRecords(_rules));
        foreach (var hero in team.GetAllCreatures())
        {
            hero.Awakening = growth.Awakening;
            hero.SkillTrees = [.. _rules.SkillTrees.Values.Select(tree => Grow(tree, growth.Trees))];
            if (growth.Relic > 0) hero.Relic = new() { ConfigId = world.Config.RelicsConfig.Relics[random.Next(world.Config.RelicsConfig.Relics.Count)].RelicId, Level = growth.Relic - 1 };
            if (growth.Gear.Stars > 0) Dress(hero, growth.Gear.Stars, growth.Gear.Level, state, smith, choice, rarity);
            records.Complete(state, hero);
            hero.PassiveAbilities = hero.GetBattleAbilities(world.Config);
        }
        return team;
    }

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
            var best = Enumerable.Range(0, choice).Select(_ => Forge(kinds, state.GearCollection.AllItems.Count)).MaxBy(PowerOf)!;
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
