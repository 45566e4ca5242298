using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.Ui.Panels;

[GallerySamples]
static class PanelSamples
{
    public static ProcessingPanel Processing() => new();
    public static ProcessingPanel ProcessingPayment() => new() { Animation = ProcessingPanel.AnimationType.TRANSACTION };
    public static ProcessingPanel ProcessingReconnect() => new() { Animation = ProcessingPanel.AnimationType.CONNECTION };
    public static LoadingPanel Loading() => new() { UseLoadingScreens = true };
}
