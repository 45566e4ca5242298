using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class BattlePassOfferPresenter : PanelBase<ShopBattlePassOfferItem>
{
    [SceneField] CommonShopOfferComponent _offer = null!;
    [SceneField] LocalizableText _title = null!, _description = null!;
    [SceneField] ImageFromBundle2 _banner = null!;

    protected override void BindModel()
    {
        var item = Model;
        DisposeOnUnbind(_offer.Setup(item, () => item.OnBuy(item)));
        (_title.IDS, _description.IDS) = (LocalizationHelper.ShopOfferName(item.Id), LocalizationHelper.ShopOfferDescription(item.Id));
        _banner.Setup(item.Id);
    }
}
