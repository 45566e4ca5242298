using Thornvale.Shop.Shop.Items;
using static Thornvale.Shop.Shop.Items.ShopSubscriptionItem;

namespace Thornvale.Shop.Shop.Rows;

/// <summary>Sells a subscription, or tells how the one goes on that the player has.</summary>
public sealed class ShopSubscriptionItemNewPresenter : PanelBase<ShopSubscriptionItem>
{
    [SceneField] Text _bonuses = null!;
    [SceneField] LocalizableText _titleLabel = null!, _cantUpgradeLabel = null!, _countdownLabel = null!;
    [SceneField] Plaque _hotLabel = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Image _ground = null!;
    [SceneField] ActionButton _purchase = null!, _manage = null!;
    [SceneField] SceneObject _activeSegment = null!, _countdown = null!;
    /// <summary>Silver and gold.</summary>
    [SceneField] Sprite[] _grounds = [];
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    long _countToTimestamp;

    protected override void BindModel()
    {
        var item = Model;
        DisposeOnUnbind(_clock.Subscribe(RefreshTime));
        DisposeOnUnbind(_purchase.Subscribe(() => item.OnBuy(item)));
        DisposeOnUnbind(_manage.Subscribe(item.OnManage));

        var name = item.IsGold ? "prime_gold" : "prime_silver";
        _titleLabel.IDS = $"shop.subscription.{name}.title";
        _hotLabel.LabelIds = $"shop.subscription.{name}.hot";
        _picture.Setup(name);
        _ground.Sprite = _grounds[item.IsGold ? 1 : 0];
        _bonuses.Value = item.Bonuses;

        var refused = item.CantBuyIds.Length > 0 && !item.IsHeld && item.Status != StatusType.UNAVAILABLE;
        _cantUpgradeLabel.Object.SetActive(refused);
        if (refused) _cantUpgradeLabel.IDS = item.CantBuyIds;
        _activeSegment.SetActive(item.IsHeld);
        _manage.Object.SetActive(item.IsHeld);
        _purchase.Object.SetActive(!item.IsHeld && !refused);
        _purchase.Interactable = item.Status != StatusType.UNAVAILABLE;
        _purchase.Label = _texts.GetText($"shop.subscription.{item.DescriptionId}.{ButtonOf(item.Status)}", item.LocalizedPrice);

        _countToTimestamp = item.Status switch { StatusType.CANCELLED => item.ExpireTimestamp, StatusType.PAUSED => item.ResumeTimestamp, _ => 0 };
        _countdown.SetActive(_countToTimestamp > 0);
        RefreshTime(_clock.CurrentServerTime);
    }

    static string ButtonOf(StatusType status) => status switch
    {
        StatusType.AVAILABLE_WITH_TRIAL => "buy_button_first",
        StatusType.PAUSED or StatusType.ON_HOLD => "restore_button",
        _ => "buy_button",
    };

    void RefreshTime(long now)
    {
        if (_countToTimestamp == 0) return;
        var left = _countToTimestamp - now;
        _countdownLabel.SetIdsWithParams(Model.Status == StatusType.PAUSED ? "shop.subscription.resume_timer" : "shop.subscription.cancel_timer",
            [_texts.FormatAsTimer(Math.Max(0, left), 2)]);
        if (left >= 0) return;
        _countToTimestamp = 0;
        Model.OnSubscriptionEnd();
    }
}
