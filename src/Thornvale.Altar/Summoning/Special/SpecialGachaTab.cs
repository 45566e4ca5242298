using Thornvale.Client.Contracts.Altar;

namespace Thornvale.Altar.Summoning.Special;

/// <summary>Leads to the special summon, while there is one.</summary>
public sealed class SpecialGachaTab(SpecialGachaService summons, SpecialGachaPanel panel, Lazy<AltarFeature> feature,
    ActiveFeaturesService features, ToastManager2 toasts) : IAltarTab
{
    public AltarPageIndex Page => AltarPageIndex.SPECIAL_GACHA;
    public string Label => "altar.tab.special";
    public string Name => "special_gacha";
    public bool IsVisible => features.IsFeatureActive(Features.SPECIAL_GACHA);
    public bool HasNews => summons.GetActiveGacha() is { } summon && summons.IsNew(summon);

    public bool IsScreen => true;

    public Task Follow(AltarSceneParameters link)
    {
        if (summons.GetActiveGacha() == null)
        {
            toasts.Show(new Toast { Description = "periodic_gacha.no_heroes.toast" });
            return Task.CompletedTask;
        }
        panel.Summon.Rest(); // not when the screen is shown: who has come still stands there when the player has looked at the help
        return feature.Value.ShowScreen(panel, panel.Bar, () => Follow(link), CurrencyType.SPECIAL_SUMMON_MATERIAL);
    }
}
