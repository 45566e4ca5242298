namespace Thornvale.Shop.Gifts;

public sealed class SendGiftOfferRow : Component
{
    [SceneField] Button _click = null!;
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] Text _title = null!, _description = null!;
    [SceneField] ActionButton _price = null!;
    [SceneField] SceneObject _special = null!;
    [Inject] LocalizationManager _texts = null!;
    Func<Task> _open = () => Task.CompletedTask;

    protected override void Awake()
    {
        _click.Subscribe(() => _open());
        _price.Subscribe(() => _open());
    }

    public void Show(SendGiftOffer offer, Func<Task> open)
    {
        _open = open;
        var (gift, words) = (offer.Content, offer.Content.Texts);
        _banner.Show(gift.BannerUrl);
        (_title.Value, _description.Value, _price.Label) = (_texts.GetWords(words, "shop_offer_title"),
            _texts.GetWords(words, "shop_offer_description"), offer.LocalizedPrice);
        _special.SetActive(gift.IsSpecial);
    }
}
