using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class ChestSamples
{
    public static ClaimChestRewardWindow ChestWindow(WindowStack windows, GameConfig config) => new(windows)
    {
        Title = "gallery.chest", Chest = "ruby", GetPrizes = ClaimChestRewardWindow.Given(GallerySamples.Items(config)),
    };
}
