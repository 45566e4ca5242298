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
    internal float Progress => this["_Progress"];

    public float this[string name]
    {
        get => Find(name)?.Red ?? (name is "_Saturation" or "_Progress" ? 1 : 0);
        set => Set(name, new(value, 0, 0));
    }

    public SKColor GetColor(string name) => (SKColor)Color(name);
    public void SetColor(string name, SKColor color) => Set(name, color);

    public void Clear()
    {
        _values = null;
        changed();
    }

    public ValueTween<MaterialValues, SKColor> To(string name, SKColor value, float seconds) =>
        new(this, m => m.GetColor(name), (m, v) => m.SetColor(name, v), value, seconds);

    SKColorF? Find(string name) => _values != null && _values.TryGetValue(name, out var value) ? value : null;

    SKColorF Color(string name) => Find(name) ?? (SKColorF)(name switch
    {
        "_Black" => SKColors.Black,
        "_ColorOverlay" => SKColor.Empty,
        _ => SKColors.White,
    });

    void Set(string name, SKColorF value)
    {
        if (Find(name) == value) return;
        _values ??= [];
        _values[name] = value;
        changed();
    }

    /// <summary>A tint, and after it all colour values; null when they change nothing. Any thread.</summary>
    public static SKColorFilter? Filter(MaterialValues? values, SKColor tint)
    {
        var own = values?.ToFilter();
        if (tint.WithAlpha(255) == SKColors.White) return own;
        var tinted = SKColorFilter.CreateBlendMode(tint.WithAlpha(255), SKBlendMode.Modulate);
        if (own == null) return tinted;
        using (own)
        using (tinted) return SKColorFilter.CreateCompose(own, tinted);
    }

    SKColorFilter? ToFilter()
    {
        if (_values == null) return null;
        SKColorF light = Color("_Color"), dark = Color("_Black"), flash = Color("_FlashColor"), over = Color("_ColorOverlay");
        float saturation = this["_Saturation"], flashes = Math.Clamp(this["_FlashAmount"], 0, 1);
        if (light == SKColors.White && dark == SKColors.Black && saturation == 1 && flashes == 0 && over.Alpha == 0) return null;

        // One row of the matrix for each channel: first grey, then between dark and light, then the flash, then the overlay.
        var matrix = Grey(1 - saturation);
        void Row(int row, float dark, float light, float flash, float over, float covered)
        {
            float shown = (1 - flashes) * (1 - covered);
            for (int i = row * 5; i < row * 5 + 3; i++) matrix[i] *= (light - dark) * shown;
            matrix[row * 5 + 4] = dark * shown + flash * flashes * (1 - covered) + over * covered;
        }
        Row(0, dark.Red, light.Red, flash.Red, over.Red, over.Alpha);
        Row(1, dark.Green, light.Green, flash.Green, over.Green, over.Alpha);
        Row(2, dark.Blue, light.Blue, flash.Blue, over.Blue, over.Alpha);
        matrix[18] = light.Alpha;
        return SKColorFilter.CreateColorMatrix(matrix);
    }

    /// <summary>The look of what is switched off: nearly grey, with a breath of violet.</summary>
    public static SKColorFilter SwitchedOff()
    {
        var matrix = Grey(.94f);
        for (int i = 0; i < 5; i++) (matrix[i], matrix[5 + i], matrix[10 + i]) = (matrix[i] * .88f, matrix[5 + i] * .83f, matrix[10 + i] * 1.02f);
        return SKColorFilter.CreateColorMatrix(matrix);
    }

    static float[] Grey(float amount)
    {
        float r = .299f * amount, g = .587f * amount, b = .114f * amount, own = 1 - amount;
        return [r + own, g, b, 0, 0, r, g + own, b, 0, 0, r, g, b + own, 0, 0, 0, 0, 0, 1, 0];
    }
}
