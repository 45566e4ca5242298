using SkiaSharp;
using Thornvale.Client.Services.Resources;

namespace Thornvale.Shop;

public abstract class ResourcesTopBarPresenter<T> : PanelBase<T> where T : ResourcesTopBar
{
    [SceneField] Button _area = null!;
    /// <summary>One place for each resource.</summary>
    [SceneField] List<Image> _icons = null!;
    [SceneField] List<Text> _amounts = null!;
    /// <summary>Tells that nothing is left.</summary>
    [SceneField] SKColor _zeroColor = Palette.TextOff;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_area.Subscribe(Model.OpenCardAssets));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var resources = Model.Resources;
        foreach (var (index, (icon, amount)) in _icons.Zip(_amounts).Index())
        {
            var resource = resources.ElementAtOrDefault(index);
            icon.SetSprite(resource == null ? null : _assets.Get<Sprite>(AssetPaths.ItemIconSmall(resource.Name)));
            amount.SetText(resource == null ? "" : _texts.FormatAsCurrency(resource.Amount));
            amount.Color = resource is { Amount: > 0 } ? Palette.Text : _zeroColor;
        }
    }
}

public sealed class HeroResourcesTopBarPresenter : ResourcesTopBarPresenter<HeroResourcesTopBar>;

public sealed class DragonResourcesTopBarPresenter : ResourcesTopBarPresenter<DragonResourcesTopBar>;
