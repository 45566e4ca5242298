using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

public sealed class HandicapInfoWindowPresenter : WindowPresenter<HandicapInfoWindow>
{
    [SceneField] LocalizableText _header = null!;
    [SceneField] List<Text> _descriptions = null!;
    [SceneField] List<ImageFromBundle2> _icons = null!;
    [SceneField] ActionButton _ok = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        _header.SetParameters([$"{Model.HandicapLevel}"]);
        foreach (var (index, icon) in _icons.Index()) icon.Setup(AssetPaths.HandicapIcon(index + 1));
        foreach (var (index, text) in _descriptions.Index()) text.Color = index + 1 == Model.HandicapLevel ? Palette.Text : Palette.TextOff;
        DisposeOnUnbind(_ok.Subscribe(Model.Close));
    }
}
