namespace Thornvale.Shop.Shop.Purchase;

public sealed class ShopSelectColorWindowPresenter : WindowPresenter<ShopSelectColorWindow>
{
    [SceneField] SceneObject _colors = null!;
    [SceneField] Template _color = null!;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] GenericActionButton _cancel = null!, _confirm = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<SelectColorButton> _buttons = [];

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        Frame.TitleIds = LocalizationHelper.ShopOfferName(model.Item.OfferId);
        _cancel.Setup(ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"));
        DisposeOnUnbind(_cancel.Subscribe(model.Close));
        DisposeOnUnbind(_confirm.Subscribe(model.Buy));
        while (_buttons.Count < model.Item.Packages.Count) _buttons.Add(_color.Instantiate<SelectColorButton>(_colors));
        foreach (var (index, button) in _buttons.Index())
        {
            var package = model.Item.Packages.ElementAtOrDefault(index);
            button.Object.SetActive(package != null);
            if (package == null) continue;
            button.Color = ShopSelectColorWindow.ColorOf(package);
            DisposeOnUnbind(button.Subscribe(() => model.Select(package)));
        }
        Follow(model, Refresh);
    }

    void Refresh()
    {
        var (package, color) = (Model.Selected, ShopSelectColorWindow.ColorOf(Model.Selected));
        foreach (var (button, offer) in _buttons.Zip(Model.Item.Packages)) button.Selected = offer == package;
        if (package.Items is [var first, ..]) _icon.Setup(first);
        var price = package is MarketPackage market ? new Price(market.Cost, market.CurrencyItem) : default;
        _description.SetIdsWithParams(LocalizationHelper.ShopGroupOffer($"{color}".ToLowerInvariant()), [_texts.FormatAsNumber(price.Cost)]);
        _confirm.Setup(ButtonConfigHelper.Buy(price));
    }
}
