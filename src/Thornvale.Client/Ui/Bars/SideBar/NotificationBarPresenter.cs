using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Bars;

/// <summary>A banner that comes from the side, waits a little and goes. A tap follows it, a swipe to the left sends it away.</summary>
public sealed class NotificationBarPresenter : PanelBase<NotificationBar>, IUpdate
{
    const float Duration = 3;

    [SceneField] SwipeDetector _swipe = null!;
    [SceneField] Text _title = null!, _description = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [Inject] NotificationSideBar _sideBar = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        _title.Value = _texts.GetTextOrWords(Model.Title);
        _description.Value = Model.Parameters.Count > 0 ? _texts.GetText(Model.Description, [.. Model.Parameters]) : _texts.GetTextOrWords(Model.Description);
        _icon.Setup(Model.Icon);
        _swipe.OnClick += Execute;
        _swipe.OnSwipeLeft += _sideBar.Dismiss;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _swipe.OnClick -= Execute;
            _swipe.OnSwipeLeft -= _sideBar.Dismiss;
        }));
        GoLater().Forget();

        void Execute() => _sideBar.Execute(Model);
    }

    void IUpdate.Update(float dt)
    {
        if (HasModel && _sideBar.SuppressNotifications) _sideBar.Dismiss();
    }

    async Task GoLater()
    {
        await Game.Loop.Delay(Duration, CancelOnUnbind());
        _sideBar.Dismiss();
    }
}

public sealed class NotificationSideBarRoot : RootElementBase
{
    [SceneField] NotificationBarPresenter _notificationBar = null!;
    [Inject("NotificationLayer")] ExclusivePanelManager _notificationLayer = null!;

    public override Task Load()
    {
        DisposeOnUnload(_notificationLayer.PresenterMap.Register<NotificationBar>(_notificationBar));
        return Task.CompletedTask;
    }
}
