using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net;

namespace Thornvale.Client.App;

/// <summary>The connection broke while the player played, and does not come back by itself.</summary>
public sealed class SoftDisconnectPanel(ApplicationLifeCycle applicationLifeCycle, ConnectionLifeCycle connectionLifeCycle,
    SoundsManager sounds, Func<ApplicationStart> start)
{
    /// <summary>In another window, which ends the battles of this one, and perhaps his account.</summary>
    bool _hasPlayedElsewhere;

    public event Action? OnChange;

    public AppearanceType AppearanceType { get; private set; } = AppearanceType.COME_BACK;
    public bool Reconnecting { get; private set; }

    /// <summary>Tells that he plays elsewhere, or that the player's own attempt has failed, if he has made one.</summary>
    public void Initialize()
    {
        var elsewhere = connectionLifeCycle.CurrentStatus == ConnectionStatuses.CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE;
        _hasPlayedElsewhere |= elsewhere;
        if (elsewhere) sounds.StopMusic(); // it plays there, too
        AppearanceType = elsewhere ? AppearanceType.ELSEWHERE : Reconnecting ? AppearanceType.TOWER : AppearanceType.COME_BACK;
        SetReconnecting(false);
    }

    public async Task Reconnect()
    {
        SetReconnecting(true);
        try
        {
            await connectionLifeCycle.WaitForDisconnect();
            // In the same session he still learns what came of his last click: he may have paid for it.
            await (_hasPlayedElsewhere ? applicationLifeCycle.FullReconnect() : applicationLifeCycle.QuickReconnect());
            if (!_hasPlayedElsewhere || !applicationLifeCycle.CheckConnectionStatus()) return;
            _hasPlayedElsewhere = false;
            await start().LoadAnew();
        }
        finally
        {
            if (Reconnecting && !applicationLifeCycle.CheckConnectionStatus()) Initialize();
            else SetReconnecting(false);
        }
    }

    void SetReconnecting(bool value)
    {
        Reconnecting = value;
        OnChange?.Invoke();
    }
}

public sealed class SoftDisconnectPanelPresenter : PanelBase<SoftDisconnectPanel>
{
    [SceneField] DisconnectedView _view = null!;
    [Inject] AnalyticsManager _analytics = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_view.ReconnectButton.Subscribe(Model.Reconnect));
        var model = Model;
        model.OnChange += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => model.OnChange -= Refresh));
        Refresh();
        _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.Start));
    }

    protected override void UnbindModel() => _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.End));

    void Refresh() => _view.Show(Model.AppearanceType, reconnecting: Model.Reconnecting);
}
