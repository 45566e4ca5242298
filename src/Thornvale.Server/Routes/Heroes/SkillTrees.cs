namespace Thornvale.Server.Routes.Heroes;

/// <summary>Shows the skill trees of a kind of heroes.</summary>
sealed class GetSkillTrees(GameWorld world) : Route<GetSkillTreeForHeroMessage.Request, GetSkillTreeForHeroMessage.Response>
{
    protected override GetSkillTreeForHeroMessage.Response Handle(PlayerRequest player, GetSkillTreeForHeroMessage.Request request) =>
        request.CreatureMainSkillTreeId == SkillTreeReader.MainId ? new() { HeroSkillTreeConfigs = [.. world.SkillTrees.Values] }
        : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody has such trees.");
}

/// <summary>Raises the statistic of a tree by one level.</summary>
sealed class UpgradeMainStat(Gardener gardener) : Route<UpgradeHeroSkillTreeMainStatMessage.Request, UpgradeHeroSkillTreeMainStatMessage.Response>
{
    protected override UpgradeHeroSkillTreeMainStatMessage.Response Handle(PlayerRequest player, UpgradeHeroSkillTreeMainStatMessage.Request request) => new()
    {
        BloodStarAdded = gardener.Grow(player, request.HeroId, request.SkillTreeId,
            (config, tree) => config.MainStatsUpgrades.ElementAtOrDefault(tree.MainStatLevel)?.UpgradeCost, tree => tree.MainStatLevel++),
    };
}

/// <summary>Teaches a hero a passive ability of a tree.</summary>
sealed class BuySkillNode(Gardener gardener) : Route<BuySkillTreeNodeMessage.Request, BuySkillTreeNodeMessage.Response>
{
    protected override BuySkillTreeNodeMessage.Response Handle(PlayerRequest player, BuySkillTreeNodeMessage.Request request) => new()
    {
        BloodStarAdded = gardener.Grow(player, request.HeroId, request.SkillTreeId, (config, tree) =>
            config.AllNodes.ElementAtOrDefault(request.SkillNodeIndex) is { } node && config.CanUnlock(tree, request.SkillNodeIndex) ? node.UnlockCost : null,
            tree => tree.OwnedNodes.Add(request.SkillNodeIndex)),
    };
}

/// <summary>Takes back all that has grown in a hero's trees, with its blood stars.</summary>
sealed class ResetSkillTree(Gardener gardener) : Route<ResetHeroSkillTreeMessage.Request>
{
    protected override void Handle(PlayerRequest player, ResetHeroSkillTreeMessage.Request request) => gardener.Reset(player, request.HeroId);
}

/// <summary>Heroes, and jars in their place, leave the seeds from which the trees of another one like them grow.</summary>
sealed class SacrificeHeroes(Farewells farewells, Purse purse, Prizes prizes) : Route<SacrificeHeroesMessage.Request>
{
    protected override void Handle(PlayerRequest player, SacrificeHeroesMessage.Request request)
    {
        var config = player.Config.GlobalHeroSkillTreeConfig;
        var hero = player.State.HeroCollection.GetItem(request.HeroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var others = Farewells.Check(player, request.Creatures, hero.Id);
        if (request.Creatures.Count + request.Items.Count == 0 || Array.Exists(others, other => other.CreatureConfigId != hero.CreatureConfigId)
            || !request.Items.TrueForAll(item => config.SacrificeItemConfigs.Exists(jar => jar.Id == item && jar.Rarity == hero.Rarity)))
            throw new RequestRefused(ServerError.BAD_REQUEST, "They are not like this hero.");
        foreach (var (item, amount) in request.Items.CountBy(item => item)) purse.Pay(player, item, amount);
        farewells.GiveUp(player, others);
        prizes.Give(player, [new() { Name = SkillTreeRules.Material, Amount = (others.Length + request.Items.Count) * config.GetSacrificePoints(hero.Rarity) }]);
    }
}
