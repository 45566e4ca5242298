using Thornvale.Client.Services.Refresh;

namespace Thornvale.Arena.Pvp;

public sealed class PvpCycleEndPanelPresenter : PanelBase<PvpCycleEndPanel>
{
    [SceneField] LeagueBadge _leagueBadge = null!;
    [SceneField] LocalizableText _nextCycleStart = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;

    protected override void BindModel()
    {
        _leagueBadge.Setup(Model.LeagueId);
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "pvp-break-cycle-timer",
            Condition = time => Model.NewCycleTimestamp < time,
            OnTick = time => _nextCycleStart.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.NewCycleTimestamp - time), 3)]),
        }, updateOnAdd: true));
    }
}
