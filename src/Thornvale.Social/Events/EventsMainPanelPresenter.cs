using static Thornvale.Social.Events.EventsMainPanel;

namespace Thornvale.Social.Events;

public sealed class EventsMainPanelPresenter : PanelBase<EventsMainPanel>
{
    const float Bill = 560, SmallBill = 590;

    [SceneField] TabBarButton _regularEventsButton = null!, _continuousEventsButton = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] RecycledRows _list = null!;
    /// <summary>The sheep hangs up what comes next, where one bill is alone on the fence.</summary>
    [SceneField] SceneObject _later = null!;
    [SceneField] Template _poster = null!, _pair = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _list.LengthOf = row => row is EventsPair ? SmallBill : Bill;
        _list.SetViews(new MixedViews(_list.Object)
            .With<EventsItemPresenter, EventsItem>(_poster, (poster, item) => poster.Show(item, Model.OpenDetails))
            .With<EventsItemPresenter, BoostGroupItem>(_poster, (poster, item) => poster.Show(item, Model.OpenDetails))
            .With<EventsPairPresenter, EventsPair>(_pair, (pair, items) => pair.Show(items, Model.OpenDetails)));
    }

    protected override void BindModel()
    {
        foreach (var (button, tab) in Tabs) DisposeOnUnbind(button.Subscribe(() => Model.TabClicked(tab)));
        Follow(Model, Refresh);
    }

    IEnumerable<(TabBarButton, TabIds)> Tabs => [(_regularEventsButton, TabIds.REGULAR_EVENTS), (_continuousEventsButton, TabIds.CONTINUOUS_EVENTS)];

    void Refresh()
    {
        foreach (var (button, tab) in Tabs) (button.Selected, button.Notification) = (tab == Model.RequestedTabId, Model.HasNotification(tab));
        var rows = EventOrder.HangUp(Model.Items);
        _later.SetActive(rows.Count < 2);
        _list.SetContent(rows, row => row switch { EventsPair pair => (pair.Left.Id, pair.Right.Id), EventsItemBase item => (item.GetType(), item.Id), _ => row });
    }
}
