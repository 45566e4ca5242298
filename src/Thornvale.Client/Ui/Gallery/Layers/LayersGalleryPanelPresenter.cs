using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>What the slots of the page show.</summary>
public sealed record LayersGalleryPanel(Sprite Portrait);

public sealed class LayersGalleryPanelPresenter : PanelBase<LayersGalleryPanel>
{
    [SceneField] Image _portrait = null!;

    protected override void BindModel() => _portrait.Sprite = Model.Portrait;
}
