using Thornvale.Client.Services.Refresh;

namespace Thornvale.Guilds;

/// <summary>The plank on which members hang their shields. Each full group earns its chest, for everybody, tomorrow.</summary>
public sealed class GuildMemberCheckInPanel : Component
{
    [SceneField] LocalizableText _checkInNumber = null!, _timer = null!;
    [SceneField] Text _next = null!;
    [SceneField] ActionButton _rewards = null!;
    [SceneField] SceneObject _rewardReady = null!;
    [SceneField] List<ShieldGroup> _groups = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;
    [Inject] GameConfig _config = null!;
    GuildMemberPanel? _panel;
    IDisposable? _clock;
    /// <summary>The shields that the player has seen hanging; -1 when he comes.</summary>
    int _seen = -1;

    public void Reset() => _seen = -1;

    public void Setup(GuildMemberPanel panel)
    {
        _panel = panel;
        var shields = panel.CheckInRewards.ReachTier;
        _checkInNumber.SetParameters(_texts.FormatAsNumber(shields));
        _rewardReady.SetActive(panel.IsRewardReady);
        _rewards.LabelIds = panel.IsRewardReady ? "guild.buttons.check_in_ready" : "guild.buttons.check_in_rewards";
        int before = 0;
        var tiers = _config.GuildCheckInRewardsConfig.Select(reward => reward.Tier).Order().ToArray();
        foreach (var (index, group) in _groups.Index())
        {
            group.Object.SetActive(index < tiers.Length);
            if (index >= tiers.Length) continue;
            group.Setup(before, tiers[index], shields, _seen < 0 ? shields : _seen, panel.CanCheckIn);
            before = tiers[index];
        }
        var next = tiers.FirstOrDefault(tier => tier > shields);
        _next.Value = next == 0 ? _texts.GetText("guild.check_in.all_reached") : _texts.GetText("guild.check_in.next", $"{next - shields}");
        _seen = shields;
    }

    protected override void Awake() => _rewards.Subscribe(() => _panel?.OpenCheckInWindow() ?? Task.CompletedTask);

    protected override void OnEnable() => _clock = _refreshTimer.AddListener(new()
    {
        Name = "Guild CheckIn",
        Condition = time => _panel?.CheckInRewards.NextRewardTimestamp is > 0 and var next && next < time,
        OnTick = now =>
        {
            if (_panel != null) _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, _panel.CheckInRewards.NextRewardTimestamp - now), 3)]);
        },
    }, updateOnAdd: true);

    protected override void OnDisable() => _clock?.Dispose();
}
