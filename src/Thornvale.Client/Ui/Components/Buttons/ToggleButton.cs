using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>One of several choices: the selected one is gold. Its owner says which one that is.</summary>
public sealed class ToggleButton : KitPiece, IClickable
{
    [SceneField] Button _button = null!;
    [SceneField] Image _background = null!;
    [SceneField] Text _label = null!;
    [SceneField] Sprite _defaultBg = null!, _selectedBg = null!, _disabledBg = null!;

    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool Interactable { get; set { field = value; Refresh(); } } = true;

    public void Setup(string labelIds) => LabelIds = labelIds;

    protected override void Show()
    {
        _button.Interactable = Interactable;
        _background.Sprite = !Interactable ? _disabledBg : Selected ? _selectedBg : _defaultBg;
        _label.SetText(Label, LabelIds);
        _label.Color = !Interactable ? Palette.TextOff : Selected ? Palette.TextOnGold : Palette.Text;
        _label.Outline = !Interactable || !Selected;
    }
}
