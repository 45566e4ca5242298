using Thornvale.Stage;

namespace Thornvale.Client.Ui.Kit;

/// <summary>A tab: the chosen one is gold and touches its panel. Bind the Toggle on the same object; a ToggleGroup around keeps one chosen.</summary>
public sealed class TabButton : KitPiece
{
    [SceneField] Toggle _toggle = null!;
    [SceneField] Text _label = null!;
    [SceneField] Image _icon = null!;
    [SceneField] SceneObject _dot = null!;

    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public bool News { get; set { field = value; Refresh(); } }
    /// <summary>Chosen when it appears.</summary>
    public bool Chosen { get => _toggle?.IsOn ?? field; set { field = value; if (_toggle != null) _toggle.IsOn = value; } }

    protected override void Awake()
    {
        _toggle.Changed += _ => Refresh();
        base.Awake();
    }

    protected override void Show()
    {
        _label.SetText(Label, LabelIds);
        _label.Color = _toggle.IsOn ? Palette.TextOnGold : Palette.TextSoft;
        _label.Outline = !_toggle.IsOn;
        _icon.SetSprite(Icon);
        _dot.SetActive(News);
    }
}
