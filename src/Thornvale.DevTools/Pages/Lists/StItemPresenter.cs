using System.Globalization;
using SkiaSharp;

namespace Thornvale.DevTools;

public sealed class StItemPresenter : Component
{
    [SceneField] Text _name = null!, _count = null!;
    [SceneField] Image _background = null!;
    [SceneField] SKColor _colorSelected = new(255, 0, 0), _colorNormal = new(128, 128, 128);

    public void Setup(StItem item)
    {
        (_name.Value, _count.Value) = (item.Text, item.Value.ToString(CultureInfo.InvariantCulture));
        _background.Color = item.Selected ? _colorSelected : _colorNormal;
    }
}
