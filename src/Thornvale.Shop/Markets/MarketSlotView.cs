namespace Thornvale.Shop;

/// <summary>A place on the shelf: goods with their price, an empty one, or one that is boarded up.</summary>
public sealed class MarketSlotView : Component
{
    const long Day = 24 * 60 * 60;

    [SceneField] Button _button = null!;
    [SceneField] SceneObject _goods = null!, _sold = null!, _soldLabel = null!, _glow = null!, _limitedGlow = null!;
    [SceneField] CanvasGroup _item = null!;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _limit = null!, _timer = null!;
    [SceneField] ActionButton _buy = null!, _unlock = null!;
    [SceneField] RectTransform _door = null!;
    [SceneField] Image _lock = null!;
    [SceneField] ParticleEmitter _sparks = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] DetailCards _cards = null!;
    [Inject] SoundsManager _sounds = null!;
    MarketContentPanel? _market;
    MarketSlotItem? _slot;

    public int? Id => _slot?.Id;

    protected override void Awake()
    {
        _button.Subscribe(Click);
        _buy.Subscribe(Click);
        _unlock.Subscribe(Click);
    }

    Task Click() => _slot == null ? Task.CompletedTask : _market!.SlotClicked(_slot);

    /// <param name="slot">Nothing leaves the place empty.</param>
    /// <param name="delay">After which new goods are put there.</param>
    public void Show(MarketContentPanel market, MarketSlotItem? slot, float delay)
    {
        var (sameMarket, before) = (market == _market, _slot);
        (_market, _slot) = (market, slot);
        if (sameMarket && slot != null && before == slot with { Item = before?.Item ?? slot.Item }) return;
        var (closed, sold) = (slot?.State == MarketSlotState.CLOSED, slot?.State == MarketSlotState.SOLD);
        _goods.SetActive(slot != null && !closed);
        ShowDoor(closed, opens: sameMarket && before?.State == MarketSlotState.CLOSED && !closed);
        _button.Enabled = slot is { State: MarketSlotState.OPEN } or { UnlockCost: not null, State: MarketSlotState.CLOSED };
        if (slot == null) return;
        _lock.Grey = slot.UnlockCost == null;
        _unlock.Object.SetActive(slot.UnlockCost != null);
        if (slot.UnlockCost is { } price) _unlock.SetIconWithValue(price);
        if (closed) return;
        _name.IDS = _cards.Of(slot.Item).Name;
        _icon.Setup(slot.Look);
        _icon.Off = sold;
        _sold.SetActive(sold);
        _soldLabel.SetActive(sold);
        _buy.Object.SetActive(!sold);
        _buy.SetIconWithValue(slot.Cost);
        _glow.SetActive(!sold && slot.Limit == 0);
        _limitedGlow.SetActive(!sold && slot.Limit > 0);
        _limit.SetText(slot.Limit > 0 ? _texts.FormatAsScope(slot.Left, slot.Limit) : "");
        if (!sameMarket || before?.Look != slot.Look) DropIn(delay);
    }

    public void Tick(long now)
    {
        var left = Math.Max(0, (_slot?.Renewal ?? 0) - now);
        _timer.SetText(_slot is not { Renewal: > 0 } ? "" : left > Day ? _texts.FormatAsDaysTimeout(left) : _texts.FormatAsTimer(left, 2));
    }

    public void Celebrate()
    {
        _sparks.Play();
        _sounds.PlayUISound(UISoundId.MarketPurchaseClick);
    }

    void DropIn(float delay)
    {
        var rect = _item.Rect;
        rect.KillTweens(complete: true);
        _item.Alpha = 0;
        _item.FadeTo(1, .15f).Delay(delay).For(rect);
        var place = rect.AnchoredPosition;
        rect.MoveTo(place, .3f).From(place + new System.Numerics.Vector2(0, 70)).Ease(Eases.OutBack).Delay(delay);
    }

    void ShowDoor(bool closed, bool opens)
    {
        if (_door.Object.ActiveSelf == closed && !opens) return;
        _door.KillTweens(complete: true);
        _door.Scale = System.Numerics.Vector2.One;
        _door.Object.SetActive(closed || opens);
        if (opens) _door.ScaleTo(new System.Numerics.Vector2(0, 1), .3f).Ease(Eases.InQuad).OnComplete(() => _door.Object.SetActive(false));
    }
}
