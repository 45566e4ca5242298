namespace Thornvale.Client.Ui.Kit;

/// <summary>What the player has of a currency, with a way to get more.</summary>
public sealed class CurrencyPill : KitPiece, IClickable
{
    [SceneField] Image _icon = null!;
    [SceneField] Text _text = null!;
    [SceneField] Button _plus = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Value { get; set { field = value; Refresh(); } } = "";
    public bool CanBuy { get; set { field = value; Refresh(); } } = true;

    /// <summary>In a narrower one the number becomes smaller.</summary>
    public float NeededWidth => _text.PreferredSize().X - _text.Rect.SizeDelta.X;

    /// <summary>Leads to where it is sold.</summary>
    public Button Plus => _plus;

    protected override void Show()
    {
        _icon.SetSprite(Icon);
        _text.Value = Value;
        _plus.Object.SetActive(CanBuy);
    }
}
