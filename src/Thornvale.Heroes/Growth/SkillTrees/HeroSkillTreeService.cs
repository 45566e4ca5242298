using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>Knows the skill trees, which the server tells when they are first needed, and sends what the player does with them.</summary>
public sealed class HeroSkillTreeService(HeroCollectionService heroes, GameConfig config, GetSkillTreeForHeroMessage getSkillTreeForHero,
    UpgradeHeroSkillTreeMainStatMessage upgradeMainStat, BuySkillTreeNodeMessage buySkillTreeNode,
    ResetHeroSkillTreeMessage resetHeroSkillTree, SacrificeHeroesMessage sacrificeHeroes)
{
    readonly Dictionary<string, List<HeroSkillTreeConfig>> _trees = [];
    /// <summary>Of the configuration with which the trees came: another one may have others.</summary>
    string? _version;

    public Price ResetSkillTreePrice => config.GlobalHeroSkillTreeConfig.ResetSkillTreePrice;

    /// <summary>The hero's trees as they have grown.</summary>
    public async Task<Result<List<HeroSkillTreeDisplayData>>> GetAllSkillTreesDataForHeroAsync(int heroId, CancellationToken cancel)
    {
        if (heroes.GetCreature(heroId) is not { } hero) return new([]);
        if (_version != config.VersionHash) _trees.Clear();
        if (!_trees.ContainsKey(hero.MainSkillTreeId))
        {
            var answer = await getSkillTreeForHero.SendAsync(new() { CreatureMainSkillTreeId = hero.MainSkillTreeId }, cancel);
            if (!answer.Success) return answer;
            (_trees[hero.MainSkillTreeId], _version) = (answer.Response!.HeroSkillTreeConfigs, config.VersionHash);
        }
        return new([.. TreesOf(hero).Select(tree => new HeroSkillTreeDisplayData(tree, hero.GetSkillTree(tree.Id)))]);
    }

    /// <returns>Whether that has earned the hero a blood star.</returns>
    public async Task<Result<bool>> UpgradeMainStatAsync(Creature hero, string skillTreeId)
    {
        var answer = await upgradeMainStat.DecideAsync(new() { HeroId = hero.Id, SkillTreeId = skillTreeId, CreatureMainSkillTreeId = hero.MainSkillTreeId });
        return new(answer, answer.Response?.BloodStarAdded == true);
    }

    /// <returns>Whether that has earned the hero a blood star.</returns>
    public async Task<Result<bool>> UnlockNodeAsync(Creature hero, string skillTreeId, int skillNodeIndex)
    {
        var answer = await buySkillTreeNode.DecideAsync(
            new() { HeroId = hero.Id, SkillTreeId = skillTreeId, SkillNodeIndex = skillNodeIndex, CreatureMainSkillTreeId = hero.MainSkillTreeId });
        return new(answer, answer.Response?.BloodStarAdded == true);
    }

    public async Task<Result> ResetSkillTreeAsync(int heroId) => await resetHeroSkillTree.DecideAsync(new() { HeroId = heroId });

    /// <param name="creatures">Heroes of the same kind.</param>
    /// <param name="items">One name for each, so that a name may come again.</param>
    public async Task<Result> SacrificeHeroesAsync(int heroId, IEnumerable<int> creatures, IEnumerable<string> items) =>
        await sacrificeHeroes.DecideAsync(new() { HeroId = heroId, Creatures = [.. creatures], Items = [.. items] });

    public int GetPointsSpentByHero(Creature hero) => hero.GetSpentPoints(TreesOf(hero));

    /// <summary>Whether the hero is ready for the blood star that spending so much more would earn.</summary>
    public CanSpentPointsActionType CanSpentPoints(Creature hero, int cost) =>
        config.GlobalHeroSkillTreeConfig.CanSpend(GetPointsSpentByHero(hero) + cost, hero.Ascension, hero.Awakening, hero.BloodStars);

    List<HeroSkillTreeConfig> TreesOf(Creature hero) => _trees.GetValueOrDefault(hero.MainSkillTreeId, []);
}
