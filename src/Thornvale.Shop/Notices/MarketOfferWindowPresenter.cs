namespace Thornvale.Shop.Notices;

public sealed class MarketOfferWindowPresenter : WindowPresenter<MarketOfferWindow>
{
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] ActionButton _redirect = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_banner.SetupOrDisable(Model.Message.Assets.GetValueOrDefault("market_offer_window_background")));
        _redirect.Label = _texts.GetWords(Model.Message.Texts, "redirect_label");
        DisposeOnUnbind(_redirect.Subscribe(Model.Redirect));
    }
}
