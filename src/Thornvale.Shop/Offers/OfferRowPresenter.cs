using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop.Rows;

namespace Thornvale.Shop.Offers;

/// <summary>An offer's line in the shop. It fills what its layout file has.</summary>
public class OfferRowPresenter : PanelBase<ShopSpecialOfferItem>
{
    [SceneField] CommonShopOfferComponent _offer = null!;
    [SceneField] Text _title = null!, _value = null!;
    [SceneField] ImageFromUrl _background = null!;
    [SceneField] PrefabFromBundle[] _figures = [];
    [SceneField] LoadingAnimationController _cover = null!;
    [SceneField] OfferPieces _pieces = null!;
    [SceneField] GearStand _set = null!;
    [SceneField] OfferItems _items = null!;
    [SceneField] SceneObject _badge = null!;
    [SceneField] OfferPicture _badgePicture = null!;
    [SceneField] RarityStrip _rarities = null!;
    [SceneField] LocalizableText _limit = null!, _setTitle = null!;
    [SceneField] Image _glow = null!;
    /// <summary>The one item of some offers has its number in large figures.</summary>
    [SceneField(Optional = true)] Text? _amount = null;
    /// <summary>What the rest of the guild gets.</summary>
    [SceneField(Optional = true)] OfferItems? _itemsForOthers = null;
    [Inject] OfferFigures _cast = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] InGameNotificationsService _notifications = null!;

    protected override void BindModel()
    {
        var (item, content) = (Model, ContentOf(Model));
        DisposeOnUnbind(_offer.Setup(item, () => item.OnBuy(item), _texts.GetWords(content.Texts, "shop_offer_button_text")));
        _title.Value = FirstOf("shop_offer_title", "shop_offer_variant_title");
        _glow.Color = content.ColorOf("banner_header_glow") ?? Palette.Clear;
        var items = item.Kind.Arrange(item.Promotion, item.Package.Items);
        ShowPicture(content, [.. _cast.Of(content, items)]);
        ShowItems(content, items);
        var value = FirstOf("shop_offer_value_small", "shop_offer_value", "shop_offer_variant_badge");
        _badge.SetActive(value.Length > 0 && item.Kind.HasBadge(item.Package));
        _badgePicture.Show(content);
        _value.Value = value;
        _limit.Object.SetActive(item.DayLimit > 1); // what is there once says so when it is taken
        _limit.SetIdsWithParams(content.Texts.GetValueOrDefault("purchase_limit", "shop.offer.purchase_limit"),
            [_texts.FormatAsRawNumber(item.AlreadyBought), _texts.FormatAsRawNumber(item.DayLimit)]);
        _notifications.ClearNotification<CrmPromotionNotificationDetails>(news => news.Type == NotificationType.NEW_CRM_PROMOTION
            && news.PromotionId == item.Promotion.PromotionId);

        string FirstOf(params string[] words) => Array.Find(words, content.Texts.ContainsKey) is { } word ? _texts.GetTextOrWords(content.Texts[word]) : "";
    }

    void ShowPicture(CrmWindowContent content, string[] cast)
    {
        var picture = content.Assets.GetValueOrDefault("shop_offer_banner_background", "");
        DisposeOnUnbind(_cover.Setup([.. _figures.Take(cast.Length), .. picture.Length > 0 ? [_background] : (MemoryManagedElement[])[]]));
        _background.SetupOrDisable(picture);
        foreach (var (index, figure) in _figures.Index())
        {
            figure.Object.SetActive(index < cast.Length);
            if (index < cast.Length) figure.Show(cast[index]);
        }
    }

    void ShowItems(CrmWindowContent content, IReadOnlyList<RewardItem> items)
    {
        var others = _pieces.Show(items.Where(item => !_cast.IsHero(item)), content);
        var set = _figures[0].Object.ActiveSelf ? null : Model.Promotion.Content is CrmContentChooseSetOfferMessage ? Model.Promotion.GetChosenSet() : _pieces.Set;
        _set.Object.SetActive(set != null);
        _setTitle.Object.SetActive(set != null);
        if (set != null)
        {
            _set.Show(set, content);
            _setTitle.IDS = content.NameOfSet(set);
        }
        _rarities.Show(content.GetHiddenRarities());
        _items.Show(_amount == null ? others : others.Select(item => new RewardItem { Name = item.Name }), content);
        _amount?.Value = _texts.FormatAsNumber(items.FirstOrDefault()?.Amount ?? 0);
        if (content is CrmContentGuildOfferMessage guild) _itemsForOthers?.Show(guild.ItemsForOthers ?? [], guild.ForOthers);
    }

    protected override void UnbindModel()
    {
        foreach (var figure in _figures) figure.CleanUp();
        _background.CleanUp();
        _badgePicture.CleanUp();
        _set.CleanUp();
        _pieces.Clear();
        _items.Clear();
        _itemsForOthers?.Clear();
    }

    /// <summary>Of several variants the one that is this row's.</summary>
    static CrmWindowContent ContentOf(ShopSpecialOfferItem item) => item.Promotion.Content is CrmContentSpecialMultiOfferMessage several
        ? several.Variants.Find(variant => variant.PackageId == item.Id) ?? several.Variants[0] : (CrmWindowContent)item.Promotion.Content;
}
