namespace Thornvale.Shop.Offers.Prime;

public sealed class PrimeNewWindowPresenter : WindowPresenter<RedirectInfoWindow>
{
    [SceneField] ImageFromUrl _banner = null!, _card = null!;
    [SceneField] Text _upperMain = null!, _upperSub = null!, _lower = null!, _cardMain = null!, _cardSub = null!;
    [SceneField] ActionButton _showPrizes = null!, _goToShop = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var (texts, assets) = (Model.Message.Texts, Model.Message.Assets);
        string Words(string key) => _texts.GetWords(texts, key);
        Frame.Title = Words("prime_window_title");
        _upperMain.Value = Words("prime_window_upper_main_description");
        _upperSub.Value = Words("prime_window_upper_sub_description");
        _lower.Value = Words("prime_lower_window_description");
        _cardMain.Value = Words("prime_main_card_description");
        _cardSub.Value = _upperMain.Value.Length > 0 ? Words("prime_sub_card_description") : "";
        DisposeOnUnbind(_banner.SetupOrDisable(assets.GetValueOrDefault("prime_window_background")));
        DisposeOnUnbind(_card.SetupOrDisable(assets.GetValueOrDefault("prime_card_content")));
        _showPrizes.Label = Words("upper_button_label");
        _goToShop.Label = Words("lower_button_label");
        foreach (var button in (ActionButton[])[_showPrizes, _goToShop])
        {
            button.Object.SetActive(button.Label.Length > 0);
            DisposeOnUnbind(button.Subscribe(Model.Redirect));
        }
    }
}
