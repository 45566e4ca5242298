using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Quests;
using Thornvale.Client.Services.Refresh;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.Missions;

/// <summary>The missions of a day, a week or a month, and above them the one that counts them all.</summary>
public sealed class MissionsPanel : SelectableModelBase, IChanges
{
    readonly MissionsService _missions;
    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly SignalBus _signals;
    readonly RefreshTimer _refreshTimer;
    readonly ClaimRewardHelper _rewards;
    readonly Func<Mission, MissionItem> _createItem;

    public MissionsPanel(MissionsService missions, Gamestate gamestate, GameConfig config, SignalBus signals, RefreshTimer refreshTimer, ClaimRewardHelper rewards, WebContent help,
        Func<Mission, MissionItem> createItem)
    {
        (_missions, _gamestate, _config, _signals, _refreshTimer, _rewards, WebContent, _createItem) = (missions, gamestate, config, signals, refreshTimer, rewards, help,
            createItem);
        help.SetTargetContent(WebViewHelpContent.QUESTS);
    }

    public event Action? OnChange;

    public WebContent WebContent { get; }
    public MissionsGroupType CurrentGroup { get; private set; } = MissionsGroupType.DAILY;
    public MissionItem? MetaMission { get; private set; }
    public IReadOnlyList<MissionItem> MissionItems { get; private set; } = [];

    /// <summary>Those that are done, but for the one that counts them.</summary>
    public IEnumerable<MissionItem> Waiting => MissionItems.Where(item => item.CanClaim);

    /// <summary>When new ones come.</summary>
    public long ResetTimestamp => _missions.GetMissionsResetTimestamp(CurrentGroup);

    /// <summary>Whether a prize waits there.</summary>
    public bool HasNotification(MissionsGroupType group) => _missions.HasNotification(group);

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(_refreshTimer.AddListener(new() { Name = nameof(MissionsPanel), Condition = now => now >= _gamestate.DailyMissions.ResetTimestamp }));
    }

    public void SetMissions(MissionsGroupType group)
    {
        CurrentGroup = group;
        var missions = _missions.GetMissions(group).ConvertAll(mission => _createItem(WithoutCheckIns(mission)));
        MetaMission = missions.Find(item => item.Mission.MetaMission);
        MissionItems = [.. missions.Where(item => item != MetaMission).OrderBy(item => item.Mission, new MissionComparer())];
    }

    public void ChangeMissionsList(MissionsGroupType group)
    {
        if (group == CurrentGroup) return;
        SetMissions(group);
        OnChange?.Invoke();
    }

    public async Task<Result> ClaimAll()
    {
        var taken = await _rewards.ClaimAll(Waiting.Select(item => item.Claim()), MissionItem.Source);
        SetMissions(CurrentGroup);
        OnChange?.Invoke();
        return taken;
    }

    /// <summary>Everything keeps its place while the player takes one prize after the other.</summary>
    void Refresh()
    {
        var places = MissionItems.Select(item => item.Mission.Id).ToList();
        SetMissions(CurrentGroup);
        MissionItems = [.. MissionItems.OrderBy(item => places.IndexOf(item.Mission.Id))];
        OnChange?.Invoke();
    }

    /// <summary>Nobody but members of a guild can use its shields.</summary>
    Mission WithoutCheckIns(Mission mission) => !string.IsNullOrEmpty(_gamestate.Commander.ClanId) || !mission.Prizes.Exists(IsCheckIn) ? mission : new()
    {
        Id = mission.Id, Type = mission.Type, Counter = mission.Counter, Target = mission.Target, Claimed = mission.Claimed,
        Prizes = mission.Prizes.FindAll(prize => !IsCheckIn(prize)),
    };

    bool IsCheckIn(RewardItem prize) => _config.GameItemsConfig.GetCategory(prize.Name) == GameItemCategory.CHECKIN;
}
