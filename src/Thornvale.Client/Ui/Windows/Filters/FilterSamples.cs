using Thornvale.Client.Services.Filters;
using Thornvale.Client.Ui.Gallery;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class FilterSamples
{
    public static FilterWindow HeroesFilterWindow(FilterWindowManager filterWindows, GameConfig config)
    {
        GallerySamples.Heroes(config);
        HeroesFilterSet filter = new() { SelectedColors = { TileColor.RED }, SelectedClasses = { CreatureClass.MAGE } };
        return filterWindows.CreateHeroesFilterWindowWithDummies(filter, FiltersSource.HEROES_LIST);
    }

    public static FilterWindow GearFilterWindow(FilterWindowManager filterWindows, GameConfig config)
    {
        config.GearSetConfig.Clear();
        config.GearSetConfig.Add(new() { SetConfigId = "flame", SetEffect = [new() { EffectType = GearSetConfig.EffectType.PASSIVE }] });
        return filterWindows.CreateGearFilterWindow(new() { SelectedAdditionalStat = GearFilter.GearStats.SPD });
    }

    public static FilterWindow RelicFilterWindow(FilterWindowManager filterWindows) => filterWindows.CreateRelicFilterWindow(new(), areSpecialFiltersActive: true);
    public static FilterWindow BoostersFilterWindow(FilterWindowManager filterWindows) => filterWindows.CreateBoostersFilterWindow(new());
    public static FilterWindow InboxFilterWindow(FilterWindowManager filterWindows) => filterWindows.CreateInboxFilterWindow(new());
}
