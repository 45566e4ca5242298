namespace Thornvale.Arena.Pvp;

public sealed class LeagueRewardWindowPresenter : WindowPresenter<LeagueRewardWindow>
{
    const float Waits = .3f, Grows = .3f;

    [SceneField] LeagueBadge _currentLeague = null!;
    [SceneField] LocalizableText _points = null!, _rank = null!;
    [SceneField] ActionButton _claimButton = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.IsCycleReward ? "pvp.cycle_reward.window" : "pvp.season_reward.window";
        _currentLeague.Setup(Model.Reward.PreviousLeagueId);
        _points.SetParameters([_texts.FormatAsNumber(Model.Reward.PreviousPoints)]);
        _rank.SetParameters([_texts.FormatAsNumber(Model.Reward.PreviousRank)]);
        _currentLeague.Rect.ScaleTo(1, Grows).From(new(.1f)).Ease(Eases.OutBack).Delay(Waits);
        DisposeOnUnbind(_claimButton.Subscribe(Model.Close));
    }
}
