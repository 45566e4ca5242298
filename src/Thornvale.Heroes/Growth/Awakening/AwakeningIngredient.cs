namespace Thornvale.Heroes.Growth.Awakening;

/// <summary>A dust that the next awakening takes, and how much of it there is.</summary>
public sealed class AwakeningIngredient : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _nameText = null!;
    [SceneField] Text _amountText = null!;
    [SceneField] SceneObject _enough = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;

    public Action? Clicked { get; set; }

    protected override void Awake() => _button.Subscribe(() => Clicked?.Invoke());

    public void Setup(GameItem required, int available)
    {
        _icon.Setup(_looks.Of(required.Name).Picture);
        _nameText.IDS = LocalizationHelper.GameItemName(required.Name);
        _amountText.Value = _texts.FormatAsScope(available, required.Amount, available < required.Amount ? Palette.Negative : Palette.Positive);
        _enough.SetActive(available >= required.Amount);
    }
}
