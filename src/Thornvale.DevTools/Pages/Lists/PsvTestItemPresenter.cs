using SkiaSharp;

namespace Thornvale.DevTools;

public sealed class PsvTestItemPresenter : Component
{
    static readonly SKColor[] Groups = [new(255, 0, 0), new(255, 235, 4), new(0, 255, 0)];

    [SceneField] Text _label = null!;
    [SceneField] Image _image = null!;
    Tween? _flash;

    public void Setup(PvTestItem item)
    {
        _flash?.Kill();
        _label.Color = SKColors.White;
        SetData(item);
    }

    /// <summary>A new text flashes.</summary>
    public void Refresh(PvTestItem item)
    {
        if (_label.Value != item.Data)
        {
            _flash?.Kill();
            _flash = _label.ColorTo(SKColors.White, .3f).From(new(255, 0, 0));
        }
        SetData(item);
    }

    public float QueryHeight(string text, float width)
    {
        _label.Value = text;
        var margins = _label.Rect.SizeDelta;
        return MathF.Ceiling(_label.PreferredSize(width + margins.X).Y - margins.Y);
    }

    void SetData(PvTestItem item) => (_label.Value, _image.Color) = (item.Data, Groups[item.Group]);
}
