namespace Thornvale.Guilds;

public sealed class GuildCheckInRewardWindowPresenter : WindowPresenter<GuildCheckInRewardWindow>
{
    [SceneField] LocalizableText _yesterday = null!, _today = null!, _timer = null!;
    [SceneField] SceneObject _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _done = null!, _claim = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<CheckInRewardPresenter> _rewards = [];

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = "guild.check_in.window.title";
        DisposeOnUnbind(_done.Subscribe(Model.Close));
        DisposeOnUnbind(_claim.Subscribe(Model.Claim));
        _done.Object.SetActive(!Model.IsReadyToClaim);
        _claim.Object.SetActive(Model.IsReadyToClaim);
        _yesterday.SetParameters([_texts.FormatAsRawNumber(Model.CheckInRewards.PreviousTier)]);
        _today.SetParameters([_texts.FormatAsRawNumber(Model.CheckInRewards.ReachTier)]);
        while (_rewards.Count < Model.Rewards.Count) _rewards.Add(_row.Instantiate<CheckInRewardPresenter>(_rows));
        foreach (var (row, reward) in _rewards.Zip(Model.Rewards)) row.Setup(reward, reward == Model.Won, Model.PrizeDetails);
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now) => _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.CheckInRewards.NextRewardTimestamp - now), 3)]);
}
