using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class ShopPrimeSectionPresenter : PanelBase<ShopPrimeSection>
{
    [SceneField] LocalizableText _thirdSubsectionText = null!, _primeBoostStatus = null!, _maxBoostTimeLabel = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void BindModel()
    {
        _thirdSubsectionText.IDS = Model.FirstTimePrime ? "shop.subscription.prime_resources.description" : "shop.subscription.prime_resources.had_prime.description";
        _maxBoostTimeLabel.Object.SetActive(Model.MaxDays > 0);
        if (Model.MaxDays > 0) _maxBoostTimeLabel.SetIdsWithParams("shop.single_prime.max", [_texts.FormatAsRawNumber(Model.MaxDays)]);
        _primeBoostStatus.Object.SetActive(Model.BoostEnd > 0);
        if (Model.BoostEnd == 0) return;
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now) => _primeBoostStatus.SetIdsWithParams("windows.account_boost.time", [_texts.FormatAsTimer(Math.Max(0, Model.BoostEnd - now), 2)]);
}
