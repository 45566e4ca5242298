using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>Who leads which lesson on the map of a region.</summary>
public sealed class HexMapHandlers(BattleHexMapHandler battle, TileHexMapHandler tile, DefaultHexMapHandler others, ITutorialManager tutorialManager)
    : OnboardingHandlers<HexScene, HexMapHandler>(tutorialManager)
{
    protected override HexMapHandler? Choose(IOnboarding onboarding) => onboarding.Name switch
    {
        "tavern" => null,
        "battle_1" or "battle_2" or "battle_3" or "battle_4" => battle,
        "hex_tile" => tile,
        _ => others,
    };

    /// <summary>The click may begin a lesson, or be what one waits for.</summary>
    public void HexClicked(string mapId, string hexName)
    {
        TutorialManager.TriggerHexClick(mapId, hexName);
        Update();
        Current?.HexClicked(hexName);
    }
}
