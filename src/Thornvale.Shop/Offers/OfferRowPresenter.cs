using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Shop.Shop.Rows;

namespace Thornvale.Shop.Offers;

/// <summary>An offer's line in the shop. It fills what its layout file has.</summary>
public class OfferRowPresenter : PanelBase<ShopSpecialOfferItem>
{
    [SceneField] CommonShopOfferComponent _offer = null!;
    [SceneField] Text _title = null!;
    [SceneField] ImageFromUrl _background = null!;
    [SceneField(Optional = true)] PrefabFromBundle[] _figures = [];
    [SceneField(Optional = true)] OfferItems? _items = null;
    [SceneField(Optional = true)] SceneObject? _badge = null;
    [SceneField(Optional = true)] Text? _value = null;
    [SceneField(Optional = true)] LocalizableText? _limit = null;
    [Inject] OfferFigures _cast = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] InGameNotificationsService _notifications = null!;

    protected override void BindModel()
    {
        var (item, content) = (Model, ContentOf(Model));
        DisposeOnUnbind(_offer.Setup(item, () => item.OnBuy(item), content.Texts.GetValueOrDefault("shop_offer_button_text", "")));
        _title.Value = content.Texts.GetValueOrDefault("shop_offer_title", "");
        _background.SetupOrDisable(content.Assets.GetValueOrDefault("shop_offer_banner_background"));
        var figures = _cast.Of(content, item.Package.Items).ToArray();
        foreach (var (index, figure) in _figures.Index())
        {
            figure.Object.SetActive(index < figures.Length);
            if (index < figures.Length) figure.Show(figures[index]);
        }
        _items?.Show([.. item.Package.Items.Where(reward => !_cast.IsHero(reward))], content, []);
        var value = content.Texts.GetValueOrDefault("shop_offer_value_small", content.Texts.GetValueOrDefault("shop_offer_value", ""));
        _badge?.SetActive(value.Length > 0);
        _value?.Value = value;
        _limit?.Object.SetActive(item.DayLimit > 0);
        _limit?.SetIdsWithParams(content.Texts.GetValueOrDefault("purchase_limit", "shop.offer.purchase_limit"), [_texts.FormatAsRawNumber(item.AlreadyBought), _texts.FormatAsRawNumber(item.DayLimit)]);
        _notifications.ClearNotification<CrmPromotionNotificationDetails>(news => news.Type == NotificationType.NEW_CRM_PROMOTION && news.PromotionId == item.Promotion.PromotionId);
    }

    protected override void UnbindModel()
    {
        foreach (var figure in _figures) figure.CleanUp();
        _background.CleanUp();
        _items?.Clear();
    }

    /// <summary>Of several variants the one that is this row's.</summary>
    static CrmWindowContent ContentOf(ShopSpecialOfferItem item) => item.Promotion.Content is CrmContentSpecialMultiOfferMessage several
        ? several.Variants.Find(variant => variant.PackageId == item.Id) ?? several.Variants[0] : (CrmWindowContent)item.Promotion.Content;
}
