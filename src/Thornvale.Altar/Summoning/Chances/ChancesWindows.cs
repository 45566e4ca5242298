using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Chances;

/// <summary>Opens the window of chances for scrolls.</summary>
public sealed class ChancesWindows(WindowStack windowStack, ScrollsService scrolls, ScrollsBoostService boosts)
{
    /// <param name="scrollId">The one whose bad luck is explained. Its chances are told also to who has only pieces of it.</param>
    public Task Open(string scrollId, bool startWithPity = false)
    {
        var boost = boosts.GetActiveRarityBoostsData();
        return windowStack.Push(new ChancesPlusPityWindow(windowStack)
        {
            Rows = [.. scrolls.GetValidScrolls().Intersect([.. scrolls.GetVisibleScrolls(), scrollId]).Select(id => new ChancesPlusPityWindow.Row(
                LocalizationHelper.ScrollShortNameKey(id), scrolls.GetHeroesProbabilities(id, boost),
                boosts.GetBoostTypeForScroll(id) is ScrollBoostType.RARITY_BOOST or ScrollBoostType.RARITY_BOOST_ASTRAL ? boost.Rarity : default))],
            Pity = scrollId switch
            {
                "scroll_gold" => "altar.pity_system.information_window.description_gold",
                "scroll_platinum" => "altar.pity_system.information_window.description_platinum",
                _ => "altar.pity_system.information_window.description_non_pity_scrolls",
            },
            Guarantee = scrolls.GetPityForScrollId(scrollId)?.Guarantee ?? 0,
            StartsWithPity = startWithPity || scrolls.GetPitySystemState(scrollId) == PitySystemState.GUARANTEE,
        });
    }
}
