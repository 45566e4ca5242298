using Thornvale.Client.Services.Promotions;

namespace Thornvale.Shop.Offers.Prime;

public sealed class PrimeWindowPresenter : WindowPresenter<PrimeWindow>
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Text _label = null!, _content = null!;
    [SceneField] ActionButton _shop = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        string Words(string key) => Model.Ids.Count > 0 ? Model.Ids.GetValueOrDefault(key, "") : _texts.GetText(key);
        _banner.Setup("offer_prime");
        Frame.Title = Words("prime_window_title");
        _label.Value = Words("prime_window_label");
        _content.Value = Words("prime_window_content");
        _shop.Label = Words("prime_window_button");
        DisposeOnUnbind(_shop.Subscribe(Model.GoToShop));
    }

    protected override void UnbindModel() => _banner.CleanUp();
}
