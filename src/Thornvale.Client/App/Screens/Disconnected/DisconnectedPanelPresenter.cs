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
        var isWrong = Model.Appearance != AppearanceType.ELSEWHERE && Model.ErrorMessage.Length > 0;
        _view.Show(Model.Appearance, isWrong ? $"{_texts.GetTextOrWords(Model.ErrorMessage)} ({Model.ErrorCode})" : "");
        _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.Start));
    }

    protected override void UnbindModel() => _analytics.Send(_analytics.GamePreparationEvents.ConnectionFailure(GamePreparationEvents.StartEndAction.End));
}
