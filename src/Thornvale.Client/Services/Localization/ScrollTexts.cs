using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Services.Localization;

/// <summary>Which heroes a scroll can call.</summary>
public static partial class LocalizationHelper
{
    public static string ScrollDescription(string scrollId, ScrollsConfig scrollsConfig, LocalizationManager localizationManager) => ScrollDescription(
        (scrollsConfig.Get(scrollId).HeroesProbabilities ?? []).Where(chance => chance.Value > 0).Select(chance => chance.Key), localizationManager);

    public static string ScrollDescription(IEnumerable<CreatureRarity> scrollRarity, LocalizationManager localizationManager) =>
        string.Join(", ", scrollRarity.Select(rarity => localizationManager.GetText(RarityOfHeroes(rarity)).ColorText(RarityColorSet.GetColor(rarity))));
}
