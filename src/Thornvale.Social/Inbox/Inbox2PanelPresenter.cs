namespace Thornvale.Social.Inbox;

public sealed class Inbox2PanelPresenter : PanelBase<Inbox2Panel>
{
    [SceneField] TabBarButton _rewards = null!, _news = null!;
    [SceneField] ActionButton _letters = null!;
    [SceneField] ExclusivePanelManager _content = null!;

    public override void Initialize() => RegisterDataPresenter(_content);

    protected override void BindModel()
    {
        DisposeOnUnbind(_rewards.Subscribe(() => _content.SwitchTo(Model.InboxRewards)));
        DisposeOnUnbind(_news.Subscribe(() => _content.SwitchTo(Model.InboxMessages)));
        DisposeOnUnbind(_letters.Subscribe(() => _content.SwitchTo(Model.InboxMessages)));
        _content.InitializeWith(Model.StartsWithLetters ? Model.InboxMessages : Model.InboxRewards);
        DisposeOnUnbind(_content.Subscribe(tab =>
        {
            Model.TabChanged(tab);
            Refresh();
        }));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        (_rewards.Selected, _news.Selected) = (_content.TargetPanel == Model.InboxRewards, _content.TargetPanel == Model.InboxMessages);
        (_rewards.Notification, _news.Notification) = (Model.HasNewRewards, Model.HasNews);
        _letters.Object.SetActive(_rewards.Selected && Model is { InboxRewards.Count: 0, HasNews: true }); // what is new lies behind the other tab
    }
}
