namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>The card of an item before those of heroes: one for all that the player has of it.</summary>
public sealed class ItemOfferingCard : Component
{
    [SceneField] HeroCard _card = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Text _amount = null!;
    [SceneField] LongPressButton _button = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;

    public Func<Task>? Clicked { get; set; }
    /// <summary>Again and again while the player holds the card.</summary>
    public Action? Held { get; set; }

    /// <param name="gain">What it gives; without that, the card has its name.</param>
    /// <param name="left">How many can still be chosen.</param>
    public void Setup(string item, TileColor color, string gain, int left)
    {
        _amount.Value = left > 0 ? _texts.FormatAsNumber(left) : "";
        var look = _looks.Of(item);
        _picture.Setup(look.Picture);
        (_card.TileColor, _card.HeroName, _card.Rarity, _card.State) =
            (color, gain.Length > 0 ? gain : _texts.GetText(LocalizationHelper.GameItemName(item)), look.Rarity, left == 0 ? CardState.Taken : CardState.Normal);
    }

    protected override void Awake()
    {
        _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
        _button.LongPressed += _button.Click;
        _button.Held += () => Held?.Invoke();
    }
}
