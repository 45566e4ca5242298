namespace Thornvale.Battles.Board;

public sealed class BoosterSlotPresenter : Button
{
    [SceneField] ItemSlot _slot = null!;
    [Inject] IAssets _assets = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] LocalizationManager _texts = null!;
    Action<Booster>? _onClicked;

    public Booster? Booster { get; private set; }

    protected override void Awake() => Clicked += () =>
    {
        if (Booster == null) return;
        _onClicked?.Invoke(Booster);
        _sounds.PlayGameplaySound(GameplaySound.PotionTap);
    };

    public void Setup(Booster? booster, Action<Booster>? onClicked)
    {
        (Booster, _onClicked) = (booster, onClicked);
        _slot.Icon = booster == null ? null : _assets.Get<Sprite>(AssetPaths.ItemIcon(booster.Config.BoosterIconId));
        _slot.Amount = "";
        if (booster != null) UpdateCharges(booster.Charges);
        Interactable = booster is { Charges: > 0 };
    }

    public void UpdateCharges(int charges)
    {
        _slot.Amount = _texts.FormatAsRawNumber(charges);
        _slot.Off = charges < 1;
        Interactable = charges > 0;
    }

    public void Highlight(bool value) => _slot.Selected = value;
}
