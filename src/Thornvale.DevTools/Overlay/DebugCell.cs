using SkiaSharp;

namespace Thornvale.DevTools;

/// <summary>One word, and a colour that tells how things are. Some can be clicked.</summary>
public sealed class DebugCell : Component, IClickable
{
    [SceneField] Image _light = null!;
    [SceneField] Text _text = null!;
    [SceneField] string _label = "";

    protected override void Awake()
    {
        if (_label.Length > 0) Show(new(0x3a, 0x6c, 0xe0), _label);
    }

    public void Show(SKColor colour, string text, bool faded = false)
    {
        _text.Color = faded ? new(160, 160, 160) : SKColors.White;
        _light.Color = colour;
        _text.Value = Text.Escape(text);
    }
}
