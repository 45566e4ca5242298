using Thornvale.Client.Contracts.Index;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

/// <summary>Heroes who have just come to the vale. Each leads to his page in the book, and the window to the altar.</summary>
public sealed class NewHeroesWindow(NewHeroMessage news, GameConfig config, WindowStack windows, ApplicationNavigation navigation, NavigationManager features,
    CreatureWindowManager creatures)
    : IQuestion<bool>
{
    public NewHeroMessage News => news;

    /// <summary>A newer server may speak of heroes whom this game does not know yet.</summary>
    public IReadOnlyList<CreatureConfig[]> CreatureRows { get; } =
        [.. news.Heroes.Select(row => row.Select(config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>().ToArray()).Where(row => row.Length > 0)];

    public void Close() => windows.Close(this).Forget();

    public async Task OpenAltar()
    {
        await windows.Close(this);
        navigation.OpenAltar();
    }

    public async Task OpenIndex(CreatureConfig hero)
    {
        await windows.Close(this);
        if (features.Exists(ApplicationFeatures.INDEX))
            navigation.OpenHeroesIndex(new IndexParameters
            {
                OpenHeroesMode = IndexParameters.HeroesMode.HERO_DETAILS, Faction = hero.Faction, HeroId = hero.CreatureConfigId,
                CurrentHeroesFilter = new(),
            });
        else await creatures.OpenBasicHeroWindow(hero, "NEW_HEROES");
    }
}
