namespace Thornvale.Guilds.War;

public sealed class GuildWarPhaseSplashPanelPresenter : PanelBase<GuildWarPhaseSplashPanel>
{
    const float Seconds = 3;

    [SceneField] Button _button = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] Text _timer = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        _title.TitleIds = Model.PhaseName;
        _timer.Value = _texts.DescribeWarPhase(Model.CurrentPhase, Model.EndPhaseTimestamp - _clock.CurrentServerTime);
        DisposeOnUnbind(_button.Subscribe(Model.HidePanel));
        HideSoon(CancelOnUnbind()).Forget();
    }

    async Task HideSoon(CancellationToken unbound)
    {
        using var either = CancellationTokenSource.CreateLinkedTokenSource(unbound, Model.ExternalCt);
        try { await Game.Loop.Delay(Seconds, either.Token); }
        catch (OperationCanceledException) { }
        if (!unbound.IsCancellationRequested) await Model.HidePanel();
    }
}
