using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Settings;
using Thornvale.Heroes.Growth.Feeding;
using Thornvale.Heroes.Growth.LevelUp;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.Ascension;

/// <summary>A hero at his top level wins another star from as many heroes of his own stars, or meals, as he has stars.</summary>
public sealed class HeroesAscensionTab(FeedingServices services, CreatureAscensionMessage creatureAscension)
    : PaidFeedingTab(services, "heroes.buttons.confirm_ascension")
{
    public override Mode Mode => Mode.ASCENSION;
    protected override int MostPicks => Hero?.Ascension ?? 0;

    public bool IsAscensionMaxed => Hero?.Ascension >= Services.Config.AscensionMaxLevelConfig.GetMaxAscension();
    public int TopLevel => Hero is { } hero ? Services.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension) : 0;
    public override bool IsComplete => IsAscensionMaxed || Hero?.Level < TopLevel;
    public override (int, int, int) Progress => IsAscensionMaxed || Hero is not { } hero ? default
        : (Services.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension - 1), hero.Level, TopLevel);
    public override int NeededStars => Hero?.Ascension ?? 0;
    public override (string, string[]) Need => Services.Config.ascensionItemsConfig.Find(food => food.Ascension == NeededStars) is { } food
        ? ("heroes.ascension.need", [$"{NeededStars}", LocalizationHelper.AscensionFoodName(food.Name)]) : base.Need;
    public override Mode? Way => IsAscensionMaxed ? null : Mode.LEVEL_UP;

    protected override string? WhyEnough => Picked.Count >= MostPicks ? "heroes.ascension.enough" : null;
    protected override string SortSetting => SettingsManager.HEROES_ASCENSION_FILTER;
    protected override GamePreparationEvents.SortSource SortSource => GamePreparationEvents.SortSource.ASCENSION;
    protected override bool Suits(Creature other, Creature hero) => other.Ascension == hero.Ascension;
    protected override IEnumerable<GameItem> Items => Services.Config.ascensionItemsConfig.Where(food => food.Ascension == Hero?.Ascension)
        .Select(food => new GameItem { Name = food.Name, Amount = Services.Gamestate.GameItems.GetAmount(food.Name) });
    protected override FilterWindow CreateFilterWindow(HeroesFilterSet filter) =>
        Services.FilterWindows.CreateHeroesFilterWindowDefault(filter, GamePreparationEvents.FiltersSource.ASCENSION, FilterOptions);

    protected override void RefreshButton()
    {
        base.RefreshButton();
        ConfirmButton.Enabled &= Picked.Count == MostPicks;
    }

    protected override async Task<Result<(int Cost, Creature? Hero)>> Ask(bool predictOnly)
    {
        var (before, heroes, items) = (Hero!.Clone(), PickedHeroes.ToList(), PickedItems.Count());
        var levels = HeroTeamInfoHelper.GetHeroTeamLevelMap2(heroes, Services.Gamestate.HeroCollection);
        var answer = await creatureAscension.SendAsync(new() { Id = HeroId, PredictOnly = predictOnly, Creatures = heroes, AscensionItems = items });
        if (answer.Success && !predictOnly)
            Services.Analytics.Send(Services.Analytics.GamePreparationEvents.AscensionEvent(
                levels, items, answer.Response!.Creature!.Ascension, before.CreatureConfigId, before.Id, before.BloodStars));
        return new(answer, (answer.Response?.CoinCost ?? 0, answer.Response?.Creature));
    }

    protected override async Task Celebrate(Creature before, Creature after)
    {
        if (!await Services.HeroesScene.Celebrate(new(after, HeroCelebration.Occasion.ASCENSION))) return;
        HeroUpgradeWindow window = new(Services.WindowStack, before, after);
        await window.Follow(await window.Show(), Services.HeroesScene);
    }
}
