using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Resources;

/// <summary>What heroes are raised with.</summary>
public sealed class HeroResourcesTopBar(GameResourcesWindow window, SignalBus signals, Gamestate gamestate, ActiveFeaturesService switches)
    : ResourcesTopBar(window, CardAssetsTab.HERO, signals)
{
    public override IReadOnlyList<GameItem> Resources =>
    [
        Count("roast", GameItemCategory.ASCENSION), Count("exp_universal", GameItemCategory.EXPERIENCE), Count("skillbook_epic", GameItemCategory.SKILLBOOK),
        .. switches.IsFeatureActive(Features.HERO_SKILL_TREE) ? [Count("sacrifice_jar_epic", GameItemCategory.SACRIFICE)] : Array.Empty<GameItem>(),
    ];

    GameItem Count(string picture, GameItemCategory category) =>
        new() { Name = picture, Amount = gamestate.GameItems.QueryCategory(category).Sum(item => item.Amount) };
}
