namespace Thornvale.Shop.Shop.Terms;

public sealed class ShopTermsSectionPresenter : PanelBase<ShopTermsSection>
{
    [SceneField] LocalizableText _termsInfoText = null!;
    [SceneField] ActionButton _termsLink = null!, _policyLink = null!;

    protected override void BindModel()
    {
        _termsInfoText.IDS = Model.Description;
        DisposeOnUnbind(_termsLink.Subscribe(Model.OpenTermsOfService));
        DisposeOnUnbind(_policyLink.Subscribe(Model.OpenPrivacyPolicy));
    }
}
