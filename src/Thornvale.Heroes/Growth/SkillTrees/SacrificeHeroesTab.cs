using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Settings;
using Thornvale.Heroes.Growth.Feeding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>Heroes of the same name, and jars for his rarity, leave the seeds from which a hero's skill trees grow.</summary>
public sealed class SacrificeHeroesTab(FeedingServices services, HeroSkillTreeService trees, SkillTreeAnalyticsHelper analytics)
    : FeedingTab(services, new() { Label = "skill_tree.sacrificing_heroes.sacrifice_button", Appearance = ButtonConfig.AppearanceType.PURCHASE, Enabled = false })
{
    public override Mode Mode => Mode.SACRIFICE_DUPLICATE_HEROES;
    public override Currency[] Currencies => [CurrencyType.SKILL_TREE_MATERIAL];

    GlobalHeroSkillTreeConfig Config => Services.Config.GlobalHeroSkillTreeConfig;

    /// <summary>What each of them gives: jars are made for one rarity.</summary>
    public int PointsForOne => Hero is { } hero ? Config.GetSacrificePoints(hero.Rarity) : 0;
    public int PointsToGet => Picked.Count * PointsForOne;

    protected override string SortSetting => SettingsManager.HEROES_SKILL_TREE_FILTER;
    protected override GamePreparationEvents.SortSource SortSource => GamePreparationEvents.SortSource.SKILL_TREE;
    protected override bool HidesHeldHeroes => false;
    protected override bool UsesGrowth => false;
    protected override bool Suits(Creature other, Creature hero) => other.CreatureConfigId == hero.CreatureConfigId;
    protected override IEnumerable<GameItem> Items => Config.SacrificeItemConfigs.Where(jar => jar.Rarity == Hero?.Rarity)
        .Select(jar => new GameItem { Name = jar.Id, Amount = Services.Gamestate.GameItems.GetAmount(jar.Id) });
    public override TileColor ColorOf(string item) => Config.SacrificeItemConfigs.Find(jar => jar.Id == item)?.Color ?? TileColor.NEUTRAL;
    protected override FilterWindow CreateFilterWindow(HeroesFilterSet filter) => Services.FilterWindows.CreateSacrificeHeroesFilterWindow(filter);
    protected override List<Creature> Filter(HeroesFilter filter, List<Creature> heroes) => filter.FilterCreatures(heroes);
    protected override void RefreshButton() => ConfirmButton.Enabled = Picked.Count > 0;

    protected override async Task<Result> GiveUp()
    {
        if (Picked.Count == 0 || Hero is not { } hero) return Result.Ok;
        var (heroes, items, points) = (PickedHeroes.ToArray(), PickedItems.ToArray(), PointsToGet);
        var levels = HeroTeamInfoHelper.GetHeroTeamLevelMap2(heroes, Services.Gamestate.HeroCollection); // while they are still here
        var result = await trees.SacrificeHeroesAsync(hero.Id, heroes, items);
        if (!result.Success) return result;
        analytics.SendSacrificeHeroEvent(hero, levels, items, points);
        if (HeroId == hero.Id) Clear(); // the player may have gone on to another one meanwhile
        Refresh();
        Services.Toasts.Show(new Toast
        {
            Description = "skill_tree.sacrificing_heroes.hero_sacrificed.toast", Items = [new() { Name = SkillTreeRules.Material, Amount = points }],
        });
        return result;
    }
}
