using SkiaSharp;

namespace Thornvale.Battles.Statistics;

/// <summary>A number with its part in what the side has done. In detail it is made of skills, tiles and lasting effects, each in a shade of its own.</summary>
public sealed class StatsFigure : Component
{
    [SceneField] Image _skills = null!, _tiles = null!, _effects = null!;
    [SceneField] Text _text = null!;
    [Inject] LocalizationManager _texts = null!;

    public SKColor Light { get; set; }
    public SKColor Middle { get; set; }
    public SKColor Dark { get; set; }

    public void Setup(bool detailed, float whole, float bySkill, float byTile, float byEffect, float most)
    {
        var parts = new[] { (Part: bySkill, Color: Light), (Part: byTile, Color: Middle), (Part: byEffect, Color: Dark) };
        _text.Value = detailed
            ? string.Join(" + ", parts.Select(part => _texts.FormatAsShortNumber(part.Part).ColorText(part.Color)))
            : _texts.FormatAsShortNumber(whole).ColorText(Light);
        _text.Alpha = whole > 0 ? 1 : .5f;
        // One lies over the other, and each begins at the left.
        Show(_skills, Light, detailed ? bySkill : whole, most);
        Show(_tiles, Middle, detailed ? bySkill + byTile : 0, most);
        Show(_effects, Dark, detailed ? bySkill + byTile + byEffect : 0, most);
    }

    static void Show(Image bar, SKColor color, float value, float most) => (bar.Color, bar.FillAmount) = (color, most > 0 ? value / most : 0);
}
