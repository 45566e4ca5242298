namespace Thornvale.Battles.MultiBattle;

public sealed class MBBattleSummaryOverlayPresenter : PanelBase<MBBattleSummaryOverlay>
{
    [SceneField] LocalizableText _nextBattle = null!, _battles = null!;
    [SceneField] ActionButton _turnOff = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void BindModel()
    {
        Object.SetActive(HasModel);
        if (!HasModel) return;
        DisposeOnUnbind(_turnOff.Subscribe(Model.TurnOffMultiBattleAction));
        DisposeOnUnbind(_clock.Subscribe(_ => Refresh()));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        Object.SetActive(Model.IsVisible);
        _battles.SetParameters([_texts.FormatAsRawNumber(Model.FinishedBattles), _texts.FormatAsRawNumber(Model.MaxBattles)]);
        if (!Model.Paused) _nextBattle.SetParameters([_texts.FormatAsTimer(Math.Max(1, Model.NextBattleTimestamp - _clock.CurrentServerTime), 3)]);
    }
}
