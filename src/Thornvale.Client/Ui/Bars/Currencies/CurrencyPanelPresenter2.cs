using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Bars;

/// <summary>Shows the currencies in the order that all screens share. Each gets its pill when it is first needed.</summary>
public sealed class CurrencyPanelPresenter2 : PanelBase<CurrencyPanel2>
{
    /// <summary>Beside the player, and of screens that need more room than that.</summary>
    const int Usual = 4, UsualWidth = 746, WholeWidth = 1040, MostForEach = 250;

    /// <summary>Of items that the code does not name it says nothing: they stand last.</summary>
    static readonly string[] Order = [.. CurrencyTypeExtensions.AllCurrencies.Select(currency => currency.Value)];

    [SceneField] CanvasGroup _group = null!;
    [SceneField] SceneObject _items = null!;
    [SceneField] Template _resource = null!;
    [Inject] IInjector _injector = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    readonly Dictionary<Currency, ResourcePresenter> _resources = [];
    Currency? _highlighted;
    bool _isPointedAt;

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        Object.SetActive(Model.IsVisible);
        _group.Interactable = Model.Interactable;
        _objectHighlighter.SetHighlight(Object, Model.Highlighted);
        foreach (var (currency, resource) in _resources) resource.Object.SetActive(Model.IsCurrencyVisible(currency));
        foreach (var currency in Model.VisibleCurrencies.OrderBy(PlaceOf)) Show(currency);
        var count = Model.VisibleCurrencies.Count;
        _items.Rect.SizeDelta = _items.Rect.SizeDelta with { X = Math.Min(count * MostForEach, count > Usual ? WholeWidth : UsualWidth) };
        Highlight(Model.HighlightedCurrency);
    }

    static int PlaceOf(Currency currency) => Array.IndexOf(Order, currency.Item) is var place and >= 0 ? place : Order.Length;

    void Show(Currency currency)
    {
        if (!_resources.TryGetValue(currency, out var resource)) resource = _resources[currency] = Create(currency);
        resource.Object.ToFront(); // the last one stands at the right
        resource.CanBuy = Model.IsPlusVisible && Model.CanBuy(currency);
        if (currency.HasMaxValue) resource.SetValueDown(Model.GetValue(currency), Model.GetMaxValue(currency));
        else resource.SetValueDown(Model.GetValue(currency));
    }

    ResourcePresenter Create(Currency currency)
    {
        var resource = _resource.Instantiate<ResourcePresenter>(_items, _injector);
        resource.SetItemType(currency.Item);
        resource.Pill.Subscribe(() => Model.CurrencyClicked(currency));
        resource.Pill.Plus.Subscribe(() => Model.PlusButtonClicked(currency));
        return resource;
    }

    void Highlight(Currency? currency)
    {
        if (currency == _highlighted) return;
        SetHighlight(_highlighted, false);
        if (_isPointedAt) TutorialArrowHelper.HideArrow(_widgetOverlay);
        _isPointedAt = false;
        SetHighlight(_highlighted = currency, true);
    }

    void SetHighlight(Currency? currency, bool highlighted)
    {
        if (currency == null || !_resources.TryGetValue(currency.Value, out var resource)) return;
        _objectHighlighter.SetHighlight(resource.Object, highlighted);
        resource.SetGlow(highlighted);
        if (!highlighted || !Model.HighlightedArrow) return;
        TutorialArrowHelper.ShowArrow(_widgetOverlay, resource.Rect, new(-50, -50), mirrored: true, rotation: 50);
        _isPointedAt = true;
    }
}
