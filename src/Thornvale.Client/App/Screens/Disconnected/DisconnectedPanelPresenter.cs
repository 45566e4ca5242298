using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

public sealed class DisconnectedPanelPresenter : PanelBase<DisconnectedPanel>
{
    [SceneField] DisconnectedView _view = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_view.ReconnectButton.Subscribe(Model.Reconnect));
        var error = Model.Appearance == AppearanceType.ELSEWHERE || Model.ErrorMessage.Length == 0 ? "" : $"{_texts.GetTextOrWords(Model.ErrorMessage)} ({Model.ErrorCode})"; // nothing went wrong there
        _view.Show(Model.Appearance, error);
        _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.Start));
    }

    protected override void UnbindModel() => _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.End));
}
