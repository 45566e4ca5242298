using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Shop;

[GallerySamples]
static class ForgeSamples
{
    public static ForgeShardConversionWindow ForgeShardConversionWindow(WindowStack windows, ToastManager2 toasts, LocalizationManager texts) => new(windows, toasts,
        new("crown", texts.GetTextOrWords(LocalizationHelper.RelicName("crown")), "", new("relic_crown", CreatureRarity.LEGENDARY), CreatureRarity.LEGENDARY) { Owned = 31, Required = 50 }, ForgeKind.All[0].Description);
}
