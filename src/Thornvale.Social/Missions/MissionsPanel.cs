using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Services.Quests;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Social.Missions;

/// <summary>The missions of a day, a week or a month, and above them the one that counts them all.</summary>
public sealed class MissionsPanel(MissionsService service, Gamestate gamestate, GameConfig config, SignalBus signals, RefreshTimer refreshTimer,
    ClaimRewardHelper rewards, BackButtonManager back, WebContent help, Func<Mission, MissionItem> createItem) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.QUESTS);
    public MissionsGroupType CurrentGroup { get; private set; } = MissionsGroupType.DAILY;
    public MissionItem? MetaMission { get; private set; }
    public IReadOnlyList<MissionItem> MissionItems { get; private set; } = [];

    /// <summary>Those that are done, but for the one that counts them.</summary>
    public IEnumerable<MissionItem> Waiting => MissionItems.Where(item => item.CanClaim);

    /// <summary>When new ones come.</summary>
    public long ResetTimestamp => service.GetMissionsResetTimestamp(CurrentGroup);

    /// <summary>Whether a prize waits there.</summary>
    public bool HasNotification(MissionsGroupType group) => service.HasNotification(group);

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(refreshTimer.AddListener(new() { Name = nameof(MissionsPanel), Condition = now => now >= gamestate.DailyMissions.ResetTimestamp }));
    }

    public void SetMissions(MissionsGroupType group)
    {
        CurrentGroup = group;
        var missions = service.GetMissions(group).ConvertAll(mission => createItem(WithoutCheckIns(mission)));
        MetaMission = missions.Find(item => item.Mission.MetaMission);
        MissionItems = [.. missions.Where(item => item != MetaMission).OrderBy(item => item.Mission, new MissionComparer())];
    }

    public void ChangeMissionsList(MissionsGroupType group)
    {
        if (group == CurrentGroup) return;
        var tab = (MissionsParameters.Tab)(group - MissionsGroupType.DAILY);
        back.SetActiveFeature(ApplicationFeatures.MISSIONS, new MissionsParameters { OpenOnTab = tab }); // who returns finds it as it is
        SetMissions(group);
        OnChange?.Invoke();
    }

    public async Task<Result> ClaimAll()
    {
        var taken = await rewards.ClaimAll(Waiting.Select(item => item.Claim()), MissionItem.Source);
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
    Mission WithoutCheckIns(Mission mission) => !string.IsNullOrEmpty(gamestate.Commander.ClanId) || !mission.Prizes.Exists(IsCheckIn) ? mission : new()
    {
        Id = mission.Id, Type = mission.Type, Counter = mission.Counter, Target = mission.Target, Claimed = mission.Claimed,
        Prizes = mission.Prizes.FindAll(prize => !IsCheckIn(prize)),
    };

    bool IsCheckIn(RewardItem prize) => config.GameItemsConfig.GetCategory(prize.Name) == GameItemCategory.CHECKIN;
}
