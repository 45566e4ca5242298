using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Settings;
using Thornvale.Heroes.Growth.Feeding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.LevelUp;

/// <summary>A hero learns from others, and from items, up to the top level that his stars allow.</summary>
public sealed class HeroesLevelUpTab(FeedingServices services, CreatureUpgradeMessage creatureUpgrade) : PaidFeedingTab(services, "heroes.buttons.confirm")
{
    public override Mode Mode => Mode.LEVEL_UP;
    protected override int MostPicks => 10;
    public override bool IsComplete => Hero is { } hero && hero.Level >= Services.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension);

    public bool IsMaster => Hero?.Ascension >= Services.Config.AscensionMaxLevelConfig.GetMaxAscension();
    public override Mode? Way => IsMaster ? null : Mode.ASCENSION;

    /// <summary>What the chosen ones teach.</summary>
    public int TotalPickedExperience => Picked.Sum(ExperienceOf);
    int NeededToTop => Hero is { } hero ? Services.Config.CreatureUpgradeCostsConfig.GetUpgradeCostToMaxLevel(hero.Ascension, hero.Level) - hero.Experience : 0;

    protected override string? WhyEnough => TotalPickedExperience >= NeededToTop ? "heroes.level_up.max_level_reached"
        : Picked.Count >= MostPicks ? "heroes.level_up.max_items_selected" : null;

    protected override string SortSetting => SettingsManager.HEROES_LEVELUP_FILTER;
    protected override GamePreparationEvents.SortSource SortSource => GamePreparationEvents.SortSource.LEVEL_UP;
    protected override IEnumerable<GameItem> Items => Services.Config.ExperienceConfig.GetAllAvailable()
        .Select(item => new GameItem { Name = item.Name, Amount = Services.Gamestate.GameItems.GetAmount(item.Name) });
    protected override bool FiltersItems => true;
    public override TileColor ColorOf(string item) => Services.Config.ExperienceConfig.GetConfigByName(item)?.Color ?? TileColor.NEUTRAL;
    protected override FilterWindow CreateFilterWindow(HeroesFilterSet filter) =>
        Services.FilterWindows.CreateHeroesFilterWindowWithDummies(filter, GamePreparationEvents.FiltersSource.LEVEL_UP, FilterOptions);

    /// <summary>Heroes and items of his own colour teach him more.</summary>
    public int ExperienceOf(Offering offering) => Hero is not { } hero ? 0 : offering switch
    {
        HeroOffering { HeroId: var id } when Services.Heroes.GetCreature(id) is { } teacher =>
            Services.Config.CreatureBurnXpConfig.GetBurnXpForAscensionAndLevel(teacher.Ascension, teacher.Level, teacher.Color == hero.Color),
        ItemOffering { Name: var name } when Services.Config.ExperienceConfig.GetConfigByName(name) is { } item =>
            item.Color == hero.Color ? item.ExperienceSameColor : item.ExperienceDifferentColor,
        _ => 0,
    };

    protected override async Task<Result<(int Cost, Creature? Hero)>> Ask(bool predictOnly)
    {
        var used = PickedItems.ToArray();
        CreatureUpgradeMessage.Request request = new()
        {
            Id = HeroId, PredictOnly = predictOnly, Creatures = [.. PickedHeroes],
            Items = [.. used.CountBy(item => item).Select(item => new CreatureUpgradeMessage.Experience { Name = item.Key, Amount = item.Value })],
        };
        var (before, heroes) = (Hero!.Clone(), HeroTeamInfoHelper.GetHeroTeamLevelMap2(request.Creatures, Services.Gamestate.HeroCollection));
        var answer = await creatureUpgrade.SendAsync(request);
        if (answer.Success && !predictOnly)
        {
            var items = used.Select(item => Services.Config.GameItemsConfig.GetType(item)).OfType<GameItemType>().Select(type => KeyValuePair.Create(type, 1));
            Services.Analytics.Send(Services.Analytics.GamePreparationEvents.LevelUpEvent(before.CreatureConfigId, before.Id, before.Ascension, before.Level,
                answer.Response!.Creature!.Level, "hero_card", before.BloodStars, heroes, items));
        }
        return new(answer, (answer.Response?.CoinCost ?? 0, answer.Response?.Creature));
    }

    protected override async Task Celebrate(Creature before, Creature after)
    {
        if (after.Level == before.Level)
        {
            OnCloseLevelUpWindow?.Invoke(HeroUpgradeWindow.ActionType.DEFAULT_CLOSE);
            return;
        }
        HeroUpgradeWindow window = new(Services.WindowStack, before, after);
        OnOpenLevelUpWindow?.Invoke(window);
        var answer = await window.Show();
        if (OnCloseLevelUpWindow?.Invoke(answer) != true) await window.Follow(answer, Services.HeroesScene);
    }

    // Lessons

    /// <summary>A card was chosen.</summary>
    public Action? OnCardClicked { get; set; }
    public Action<HeroUpgradeWindow>? OnOpenLevelUpWindow { get; set; }
    /// <summary>True when it has decided where to go.</summary>
    public Func<HeroUpgradeWindow.ActionType, bool>? OnCloseLevelUpWindow { get; set; }

    public void HighlightCard(int heroId) => Highlight(new HeroOffering(heroId));
    public void HighlightCard(GameItem item) => Highlight(new ItemOffering(item.Name, 0));
    public void HighlightNone() => Highlight(null);

    public void HighlightActionButton()
    {
        Highlight(null);
        BottomBar.HighlightButton(0);
    }

    protected override async Task PicksChanged()
    {
        OnCardClicked?.Invoke();
        await base.PicksChanged();
    }
}
