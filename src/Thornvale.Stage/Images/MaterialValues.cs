using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>
/// Named values that change how something is drawn, for tweens. Other names are kept and change nothing.
/// "_Color" multiplies, "_Black" is the colour that dark parts take, "_Saturation" 0 is grey, "_FlashAmount" goes towards "_FlashColor",
/// "_ColorOverlay" lies over it with its own alpha, "_Progress" dissolves: 0 is invisible, 1 is whole.
/// </summary>
public sealed class MaterialValues(Action changed)
{
    Dictionary<string, SKColorF>? _values;

    /// <summary>Whether nothing is set.</summary>
    public bool IsPlain => _values == null;
    internal float Progress => _values == null ? 1 : this["_Progress"];

    public float this[string name]
    {
        get => _values != null && _values.TryGetValue(name, out var v) ? v.Red : name is "_Saturation" or "_Progress" ? 1 : 0;
        set => Set(name, new(value, 0, 0));
    }

    public SKColor GetColor(string name) => (SKColor)(_values != null && _values.TryGetValue(name, out var v) ? v : name == "_Black" ? SKColors.Black : name == "_ColorOverlay" ? SKColor.Empty : SKColors.White);
    public void SetColor(string name, SKColor color) => Set(name, color);

    public void Clear()
    {
        _values = null;
        changed();
    }

    public ValueTween<float> To(string name, float value, float seconds) => new(this, o => ((MaterialValues)o)[name], (o, v) => ((MaterialValues)o)[name] = v, value, seconds);
    public ValueTween<SKColor> To(string name, SKColor value, float seconds) => new(this, o => ((MaterialValues)o).GetColor(name), (o, v) => ((MaterialValues)o).SetColor(name, v), value, seconds);

    void Set(string name, SKColorF value)
    {
        _values ??= [];
        if (_values.TryGetValue(name, out var old) && old == value) return;
        _values[name] = value;
        changed();
    }

    /// <summary>All colour values together; null when they change nothing. Any thread.</summary>
    public SKColorFilter? ToFilter()
    {
        if (_values == null) return null;
        SKColorF light = GetColor("_Color"), dark = GetColor("_Black"), flash = GetColor("_FlashColor"), over = GetColor("_ColorOverlay");
        float grey = 1 - this["_Saturation"], flashes = Math.Clamp(this["_FlashAmount"], 0, 1);
        if (light == SKColors.White && dark == SKColors.Black && grey == 0 && flashes == 0 && over.Alpha == 0) return null;
        var m = Saturation(grey);
        ReadOnlySpan<float> lights = [light.Red, light.Green, light.Blue], darks = [dark.Red, dark.Green, dark.Blue], flashColor = [flash.Red, flash.Green, flash.Blue], overColor = [over.Red, over.Green, over.Blue];
        for (int row = 0; row < 3; row++)
        {
            float slope = (lights[row] - darks[row]) * (1 - flashes) * (1 - over.Alpha);
            for (int i = 0; i < 3; i++) m[row * 5 + i] *= slope;
            m[row * 5 + 4] = (darks[row] * (1 - flashes) + flashColor[row] * flashes) * (1 - over.Alpha) + overColor[row] * over.Alpha;
        }
        m[18] = light.Alpha;
        return SKColorFilter.CreateColorMatrix(m);
    }

    /// <summary>The look of what is switched off: nearly grey, with a breath of violet.</summary>
    public static SKColorFilter Greyed()
    {
        var m = Saturation(.94f);
        for (int i = 0; i < 5; i++) (m[i], m[5 + i], m[10 + i]) = (m[i] * .88f, m[5 + i] * .83f, m[10 + i] * 1.02f);
        return SKColorFilter.CreateColorMatrix(m);
    }

    static float[] Saturation(float grey)
    {
        float r = .299f * grey, g = .587f * grey, b = .114f * grey, own = 1 - grey;
        return [r + own, g, b, 0, 0, r, g + own, b, 0, 0, r, g, b + own, 0, 0, 0, 0, 0, 1, 0];
    }
}
