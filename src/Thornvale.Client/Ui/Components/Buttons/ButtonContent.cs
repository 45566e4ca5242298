using Thornvale.Client.Services.Localization;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Components;

/// <summary>The words and the price on a button, in one arrangement.</summary>
public sealed class ButtonContent : Component
{
    [SceneField] LocalizableText _label = null!;
    [SceneField] SceneObject _iconGroup = null!, _strikethrough = null!;
    [SceneField] Image _icon = null!;
    [SceneField] Text _labelText = null!, _price = null!;

    public bool Disabled
    {
        set
        {
            _labelText.Color = _price.Color = value ? Palette.TextOff : Palette.Text;
            _icon.Grey = value;
        }
    }

    /// <param name="label">The key of the words.</param>
    public void Show(string label, string price, Sprite? icon, bool strikethrough)
    {
        _label.IDS = label;
        _labelText.Object.SetActive(label.Length > 0);
        _iconGroup.SetActive(icon != null);
        _icon.Sprite = icon;
        _price.Value = price;
        _price.Object.SetActive(price.Length > 0);
        _strikethrough.SetActive(strikethrough);
    }

    public void HidePrice() => _iconGroup.SetActive(false);
}
