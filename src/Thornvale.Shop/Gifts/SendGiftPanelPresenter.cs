using Thornvale.Client.Services.Promotions.Gifts;

namespace Thornvale.Shop.Gifts;

public sealed class SendGiftPanelPresenter : PanelBase<SendGiftPanel>
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!;
    [SceneField] ImageFromBundle2 _present = null!;
    [SceneField] SceneObject _loading = null!, _title = null!;
    [SceneField] EmptyPlace _none = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] SendGiftAnalyticsHelper _analytics = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.Help, _help);
        _list.SetViews<SendGiftOfferRow, SendGiftOffer>(_row, (row, offer) => row.Show(offer, () => Model.Open(offer)));
    }

    protected override void BindModel()
    {
        _present.Setup("gift_chest_t3_banner");
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _analytics.SendGiftListClosed(Model.Receiver);
        _list.Clear();
    }

    void Refresh()
    {
        _player.Setup(Model.Receiver);
        _name.Value = Model.HasReceiver ? Text.Escape(Model.Receiver.Username) : "";
        _loading.SetActive(Model.UpdateInProgress && Model.Items.Count == 0);
        _title.SetActive(Model.HasReceiver && Model.Items.Count > 0);
        _none.Object.SetActive(!_title.ActiveSelf && !_loading.ActiveSelf);
        _none.NoteIds = Model.HasReceiver ? "send_gift.no_gifts.label" : "send_gift.nobody.label";
        _list.SetContent(Model.Items, offer => offer.Promotion.PromotionSeriesId);
    }
}
