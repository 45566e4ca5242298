using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net;

namespace Thornvale.Client.App;

public sealed class DisconnectedPanelPresenter : PanelBase<DisconnectedPanel>
{
    [SceneField] DisconnectedView _view = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] NetworkReachabilityHelper _network = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_view.ReconnectButton.Subscribe(Model.Reconnect));
        _network.ReachableChanged += NetworkChanged;
        var isWrong = Model.Appearance != AppearanceType.ELSEWHERE && Model.ErrorMessage.Length > 0;
        _view.Show(Model.Appearance, isWrong ? $"{_texts.GetTextOrWords(Model.ErrorMessage)} ({Model.ErrorCode})" : "");
        _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.Start));
    }

    protected override void UnbindModel()
    {
        _network.ReachableChanged -= NetworkChanged;
        _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.End));
    }

    /// <summary>Whoever was told that there is no network was also told that the game goes on with it.</summary>
    void NetworkChanged(bool reachable)
    {
        if (reachable && Model.Appearance == AppearanceType.NO_INTERNET) Model.Reconnect();
    }
}
