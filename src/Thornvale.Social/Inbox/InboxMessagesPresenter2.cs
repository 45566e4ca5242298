namespace Thornvale.Social.Inbox;

public sealed class InboxMessagesPresenter2 : PanelBase<InboxMessages>
{
    [SceneField] ActionButton _markAllAsReadButton = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _emptyInboxLabel = null!;
    [SceneField] Attendant _owl = null!;

    public override void Initialize()
    {
        _list.SetViews<DeveloperMessagePresenter, InboxMessage>(_row, (row, message) => row.Show(message, Model));
        _owl.Room = () => Model.AllMessages.Count > 0 ? _list.FreeRoom : 0; // an empty box has the cat
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_markAllAsReadButton.Subscribe(Model.ReadAllMessages));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _list.SetContent(Model.AllMessages, message => message.Id);
        _markAllAsReadButton.Interactable = Model.CanReadAll;
        _emptyInboxLabel.SetActive(Model.AllMessages.Count == 0);
    }
}
