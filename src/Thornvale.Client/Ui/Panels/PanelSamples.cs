using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.Ui.Panels;

[GallerySamples]
static class PanelSamples
{
    public static ProcessingPanel Processing() => new();
    public static ProcessingPanel ProcessingPayment() => new() { Animation = ProcessingPanel.AnimationType.TRANSACTION };
    public static ProcessingPanel ProcessingReconnect() => new() { Animation = ProcessingPanel.AnimationType.CONNECTION };

    public static HeroPreviewPanel HeroPreview(HeroPreviewPanel panel, GameConfig config)
    {
        panel.Initialize(config.CreaturesConfig.GetCreatureConfig("sylvenna") ?? new());
        return panel;
    }

    public static DialogPanel NarratorDialog() => new()
    {
        Narrator = DialogPanel.NarratorType.WANDA, Message = "gallery.narrator", ContinueButtonLabel = "gallery.narrator_button",
    };

    public static DialogPanel AnotherNarrator() => new() { Narrator = DialogPanel.NarratorType.ALEUS, Message = "gallery.narrator", Position = SimpleDialogPanel.PositionType.TOP, AtRight = true };

    public static SimpleDialogPanel SimpleDialog() => new()
    {
        Header = "gallery.narrator_button", Message = "gallery.narrator", Position = SimpleDialogPanel.PositionType.MIDDLE,
    };
}
