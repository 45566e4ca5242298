using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>The server is being worked on. When it should be back, the game tries once by itself; the player may do so at any time.</summary>
public sealed class ServerMaintenancePanel(ApplicationStart applicationStart, IServerClock serverClock, LinkOpener links, ClientOptions options)
{
    bool _canAutoReconnect;

    /// <summary>In Unix seconds.</summary>
    public long FinishTimestamp
    {
        get;
        set
        {
            field = value;
            _canAutoReconnect = value > serverClock.CurrentServerTime; // who rests for longer than he said would be asked again and again
        }
    }

    public bool HasFaq => options.QuestionsPage != "";
    public bool HasCommunity => options.CommunityPage != "";
    public void OpenFaq() => links.Open(options.QuestionsPage, "maintenance");
    public void OpenCommunity() => links.Open(options.CommunityPage, "maintenance");

    public void Finished()
    {
        if (_canAutoReconnect) Reconnect();
    }

    public void Reconnect()
    {
        _canAutoReconnect = false;
        applicationStart.RestartApplication();
    }
}

public sealed class ServerMaintenancePanelPresenter : PanelBase<ServerMaintenancePanel>
{
    [SceneField] LocalizableText _timer = null!;
    [SceneField] ActionButton _reconnect = null!, _faqButton = null!, _communityButton = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_reconnect.Subscribe(Model.Reconnect));
        DisposeOnUnbind(_faqButton.Subscribe(Model.OpenFaq));
        DisposeOnUnbind(_communityButton.Subscribe(Model.OpenCommunity));
        _faqButton.Object.SetActive(Model.HasFaq);
        _communityButton.Object.SetActive(Model.HasCommunity);
        DisposeOnUnbind(_serverClock.Subscribe(UpdateTimer));
        UpdateTimer(_serverClock.CurrentServerTime);
    }

    void UpdateTimer(long now)
    {
        var remaining = Model.FinishTimestamp - now;
        _timer.Object.SetActive(remaining > 0);
        if (remaining > 0) _timer.SetParameters(_texts.FormatAsTimer(remaining, 2));
        else if (remaining < 0) Model.Finished(); // this clock may be ahead of the server's by a part of a second
    }
}
