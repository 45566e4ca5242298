namespace Thornvale.Server.Players;

/// <summary>Lets the skill trees of heroes grow. Blood stars follow from the material in them.</summary>
sealed class Gardener(GameWorld world, HeroRecords heroes, Purse purse, Prizes prizes)
{
    GlobalHeroSkillTreeConfig Config => world.Config.GlobalHeroSkillTreeConfig;

    /// <param name="cost">Nothing for what can't grow now.</param>
    /// <returns>Whether the hero has earned a blood star.</returns>
    public bool Grow(PlayerRequest player, int heroId, string treeId, Func<HeroSkillTreeConfig, SkillTree, int?> cost, Action<SkillTree> grow)
    {
        var hero = Find(player, heroId);
        var config = world.SkillTrees.GetValueOrDefault(treeId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such tree.");
        var tree = hero.GetSkillTree(treeId) ?? new() { Id = treeId };
        var price = cost(config, tree) ?? throw new RequestRefused(ServerError.NOT_ALLOWED, "This can't grow yet, or not any more.");
        var spent = hero.GetSpentPoints(world.SkillTrees.Values) + price;
        if (Config.CanSpend(spent, hero.Ascension, hero.Awakening, hero.BloodStars) != CanSpentPointsActionType.CAN_SPENT)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "The next blood star needs more stars and awakenings.");
        purse.Pay(player, SkillTreeRules.Material, price);
        var stars = hero.BloodStars;
        return heroes.Change(player, heroId, changed =>
        {
            if (changed.GetSkillTree(treeId) == null) changed.SkillTrees = [.. changed.SkillTrees, tree];
            grow(tree);
            changed.BloodStars = Config.GetBloodStars(spent);
        }).BloodStars > stars;
    }

    public void Reset(PlayerRequest player, int heroId)
    {
        var spent = Find(player, heroId).GetSpentPoints(world.SkillTrees.Values);
        if (spent == 0) throw new RequestRefused(ServerError.NOT_ALLOWED, "Nothing has grown here.");
        purse.Pay(player, Config.ResetSkillTreePrice);
        heroes.Change(player, heroId, hero => (hero.SkillTrees, hero.BloodStars) = ([], 0));
        prizes.Give(player, [new() { Name = SkillTreeRules.Material, Amount = spent }]);
    }

    static Creature Find(PlayerRequest player, int heroId) =>
        player.State.HeroCollection.GetItem(heroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
}
