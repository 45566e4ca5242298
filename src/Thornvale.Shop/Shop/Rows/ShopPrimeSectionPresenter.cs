using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class ShopPrimeSectionPresenter : PanelBase<ShopPrimeSection>
{
    [SceneField] LocalizableText _thirdSubsectionText = null!, _primeBoostStatus = null!, _maxBoostTimeLabel = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void BindModel()
    {
        _thirdSubsectionText.IDS = Model.GreetingIds;
        var isSoldByDays = Model.MaxDays > 0;
        _primeBoostStatus.Object.SetActive(isSoldByDays);
        _maxBoostTimeLabel.Object.SetActive(isSoldByDays);
        if (!isSoldByDays) return;
        _maxBoostTimeLabel.SetIdsWithParams("shop.single_prime.max", [_texts.FormatAsRawNumber(Model.MaxDays)]);
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now)
    {
        if (Model.BoostEnd > now) _primeBoostStatus.SetIdsWithParams("windows.account_boost.time", [_texts.FormatAsTimer(Model.BoostEnd - now, 2)]);
        else _primeBoostStatus.IDS = "shop.single_prime.inactive";
    }
}
