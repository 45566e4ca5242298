using Thornvale.Core.Model.Promotions;

namespace Thornvale.Guilds.War;

public sealed class DonateWindowPresenter : WindowPresenter<DonateWindow>
{
    [SceneField] ItemIcon _own = null!, _guild = null!;
    [SceneField] ValueSelectorPresenter _amount = null!;
    [SceneField] ActionButton _cancel = null!, _exchange = null!, _showOffer = null!;
    [SceneField] SceneObject _offer = null!;
    [SceneField] ImageFromUrl _offerBanner = null!;
    [SceneField] Text _offerTitle = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;
    int _shownOffer;

    public override void Initialize() => RegisterPresenter(model => model.CoinToDonate, _amount);

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_exchange.Subscribe(Model.Exchange));
        Model.CoinToDonate.OnChange += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => Model.CoinToDonate.OnChange -= Refresh));
        Refresh(Model.CoinToDonate.CurrentValue);
        DisposeOnUnbind(_showOffer.Subscribe(Model.ShowOffer));
        _shownOffer = -1;
        Follow(Model, RefreshOffer);
    }

    protected override void UnbindModel()
    {
        _offerBanner.CleanUp();
        base.UnbindModel();
    }

    void RefreshOffer()
    {
        _offer.SetActive(Model.Offer != null);
        if (Model.Offer is not { Content: CrmWindowContent content } offer || offer.PromotionId == _shownOffer) return;
        _shownOffer = offer.PromotionId;
        _offerTitle.Value = _texts.GetWords(content.Texts, "shop_offer_title");
        _offerBanner.SetupOrDisable(content.Assets.GetValueOrDefault("donation_offer_banner"));
    }

    void Refresh(int amount)
    {
        _own.Setup(_looks.Of(GuildWarBankTab.OwnCoin) with { Amount = _texts.FormatAsShortNumber(Model.OwnCoins - amount) });
        _guild.Setup(_looks.Of(GuildWarBankTab.GuildCoin) with { Amount = _texts.FormatAsNumber(amount, withSign: true) });
        _exchange.Off = amount < 1;
    }
}
