using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Social.Events.EventsMainPanel;

namespace Thornvale.Social.Events;

public sealed class EventsMainPanelPresenter : PanelBase<EventsMainPanel>
{
    [SceneField] TabBarButton _regularEventsButton = null!, _continuousEventsButton = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _poster = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _list.SetViews<EventsItemPresenter, EventsItemBase>(_poster, (poster, item) => poster.Show(item, Model.OpenDetails));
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
        _list.SetContent(Model.Items, item => (item.GetType(), item.Id));
    }
}
