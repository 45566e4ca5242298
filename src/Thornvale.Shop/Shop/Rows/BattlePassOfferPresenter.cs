using SkiaSharp;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class BattlePassOfferPresenter : PanelBase<ShopBattlePassOfferItem>
{
    /// <summary>Of the mine that is open, and of the one that closes.</summary>
    static readonly SKColor CurrentGlow = new(0xb0ffc93c), PreviousGlow = new(0xb0ff7a4a);

    [SceneField] CommonShopOfferComponent _offer = null!;
    [SceneField] LocalizableText _title = null!, _description = null!;
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Image _headerGlow = null!;

    protected override void BindModel()
    {
        var item = Model;
        DisposeOnUnbind(_offer.Setup(item, () => item.OnBuy(item)));
        (_title.IDS, _description.IDS) = (LocalizationHelper.ShopOfferName(item.Id), LocalizationHelper.ShopOfferDescription(item.Id));
        _headerGlow.Color = item.BattlePassType == BattlePassType.CURRENT ? CurrentGlow : PreviousGlow;
        _banner.Setup(item.Id);
    }
}
