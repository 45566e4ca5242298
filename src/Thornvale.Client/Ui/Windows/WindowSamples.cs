using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class WindowSamples
{
    public static ErrorPanel ErrorPanel() => new(new ErrorData("INTERNAL_ERROR", "The server has dropped a stitch.", 500), callback: null);

    public static BlockerWindow BlockerWindow() => new();

    public static InformationWindow InformationWindow(WindowStack windows) =>
        new(windows) { TitleIds = "window.error.title", DescriptionIds = "window.error.unknown", Type = Windows.InformationWindow.WindowType.FAILURE };

    public static ConfirmWindow2 ConfirmWindow(WindowStack windows) =>
        ConfirmWindow2.Create(windows, "less_resource_window.title", "less_resource_window.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Default("global.buttons.go_to_shop"));
}
