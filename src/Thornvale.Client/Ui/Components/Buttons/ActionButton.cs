using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// The button of the game: words with an icon before them or a small line below, a price, or both. What stands in it in a layout file
/// lies over it, such as a dot.
/// </summary>
public sealed class ActionButton : KitPiece, IClickable
{
    [SceneField] Button _button = null!;
    [SceneField] ButtonFace _face = null!;
    [SceneField] Image _icon = null!;
    [SceneField] Text _label = null!, _note = null!;
    /// <summary>Beside the words and below them.</summary>
    [SceneField] PriceTag _price = null!, _lowerPrice = null!;
    /// <summary>With more letters than this, its own included, the price goes below the words; 0 never does so.</summary>
    [SceneField] int _doubleLineWhenTextLonger = 10;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] IAssets _assets = null!;

    public ButtonConfig.AppearanceType Appearance { get; set { field = value; Refresh(); } }
    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>The second line, such as a cost in words.</summary>
    public string Note { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string NoteIds { get; set { field = value; Refresh(); } } = "";
    /// <summary>Stands before the words, or beside a value.</summary>
    public Sprite? Icon { get; set { field = value; Refresh(); } }
    /// <summary>A price: it stands at the right of the icon, like what the player has.</summary>
    public string IconValue { get; set { field = value; Refresh(); } } = "";
    public bool Strikethrough { get; set { field = value; Refresh(); } }
    /// <summary>The price always stands below the words.</summary>
    public bool DoubleLine { get; set { field = value; Refresh(); } }
    public bool Interactable { get; set { field = value; Refresh(); } } = true;
    /// <summary>Looks switched off, and still takes clicks.</summary>
    public bool Off { get; set { field = value; Refresh(); } }

    /// <summary>As if the player had clicked it.</summary>
    public void Click() => _button.Click();

    /// <param name="item">A game item.</param>
    public void SetIcon(string item) => Icon = _assets.Get<Sprite>(AssetPaths.ItemIconSmall(item));

    public void SetIconWithValue(Price price) => SetIconWithValue(price.Cost, price.CurrencyItem);
    public void SetIconWithValue(int number, string item) => SetIconWithValue(_localizationManager.FormatAsNumber(number), item);
    public void SetIconWithValue(string text, string item)
    {
        IconValue = text;
        SetIcon(item);
    }

    protected override void Show()
    {
        var off = !Interactable || Off;
        _button.Interactable = Interactable;
        (_face.Appearance, _face.Off) = (Appearance, off);
        _label.SetText(Label, LabelIds);
        _label.Color = off ? Palette.TextOff : Palette.Text;
        _note.SetText(Note, NoteIds);
        _note.Color = off ? Palette.TextOff : Palette.TextGold;

        var hasPrice = IconValue.Length > 0;
        _icon.SetSprite(hasPrice ? null : Icon);
        _icon.Grey = off;
        var isLong = _doubleLineWhenTextLonger > 0 && _label.PlainValue.Length + IconValue.Length > _doubleLineWhenTextLonger;
        var below = _label.Object.ActiveSelf && (DoubleLine || isLong);
        _label.FontSize = hasPrice && below ? 36 : 40;
        Show(_price, hasPrice && !below, off);
        Show(_lowerPrice, hasPrice && below, off);
    }

    void Show(PriceTag price, bool shown, bool off)
    {
        price.Object.SetActive(shown);
        if (shown) (price.Icon, price.IconValue, price.Strikethrough, price.Off) = (Icon, IconValue, Strikethrough, off);
    }
}
