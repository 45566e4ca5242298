using SkiaSharp;

namespace Thornvale.DevTools;

/// <summary>One word, and a colour that tells how things are. Some can be clicked.</summary>
public sealed class DebugCell : Component, IClickable
{
    static readonly SKColor Clickable = new(0x3a, 0x6c, 0xe0);
    [SceneField] Button _button = null!;
    [SceneField] Image _light = null!;
    [SceneField] Text _text = null!;
    [SceneField] string _label = "";

    /// <summary>Otherwise it is grey, and takes no click.</summary>
    public bool Interactable
    {
        set
        {
            _button.Interactable = value;
            _text.Grey = _light.Grey = !value;
        }
    }

    protected override void Awake()
    {
        if (_label.Length > 0) Show(_label);
    }

    /// <summary>Something to click.</summary>
    public void Show(string text) => Show(Clickable, text);

    public void Show(SKColor colour, string text, bool faded = false)
    {
        _text.Color = faded ? new(160, 160, 160) : SKColors.White;
        _light.Color = colour;
        _text.Value = Text.Escape(text);
    }
}
