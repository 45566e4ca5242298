using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

public sealed class EmptyPanelPresenter : PanelCanvasGroup<EmptyPanel>
{
    [SceneField] Image _backgroundImage = null!;

    protected override void BindModel() => _backgroundImage.Color = Palette.Ink.WithAlpha((byte)(255 * Math.Clamp(Model.BackgroundDim, 0, 1)));
}
