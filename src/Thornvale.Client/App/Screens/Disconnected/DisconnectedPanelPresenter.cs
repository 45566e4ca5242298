using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

public sealed class DisconnectedPanelPresenter : PanelBase<DisconnectedPanel>
{
    [SceneField] DisconnectedView _view = null!;
    [Inject] AnalyticsManager _analytics = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_view.ReconnectButton.Subscribe(Model.Reconnect));
        _view.Show(Model.Appearance, Model.Appearance == AppearanceType.ELSEWHERE ? "" : Model.ErrorMessage); // nothing went wrong there
        _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.Start));
    }

    protected override void UnbindModel() => _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.End));
}
