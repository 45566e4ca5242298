using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Players;

using static Thornvale.Core.Model.State.RewardInfo;

namespace Thornvale.Guilds.War;

/// <summary>The chests of a war, one of which each participant may open, and the player's own chests.</summary>
public sealed class GuildWarRewardsPanel(GuildWarService war, WarDates dates, GuildWarIndividualRewards individualRewards, ChestsInfo info, Gamestate gamestate,
    UserDetailsService userDetails, ActiveFeaturesService features, WindowStack windowStack, ToastManager2 toasts, AnalyticsManager analytics)
    : SelectableModelBase, IWarRewardsTab, IChanges
{
    string _receivedWarId = "";
    WarRewardsInfo? _rewards;
    GuildWarRewards? _chests;
    bool _wasCurrentWar;

    public event Action? OnChange;

    public GuildWarIndividualRewards GuildWarIndividualRewards => individualRewards;
    public List<WarHistory> Wars { get; private set; } = [];
    public List<DropdownChoice> WarChoices => dates.Describe(Wars, warId => Load(warId).Forget());
    /// <summary>The war whose chests are shown.</summary>
    public string WarId { get; private set; } = "";
    public bool IsLoading { get; private set; }
    /// <summary>The server has not said what the war has brought. Chosen again, it is asked again.</summary>
    public bool HasFailed { get; private set; }
    public IReadOnlyList<GuildWarSingleReward> RewardItems { get; private set; } = [];

    public int CommonChestAmount => _rewards?.CommonChestAmount ?? 0;
    public int TreasureChestAmount => _rewards?.TreasureChestAmount ?? 0;
    public int OpenedCommonChest => RewardItems.Count(reward => reward.State == RewardState.OPENED_NORMAL);
    public int OpenedTreasureChest => RewardItems.Count(reward => reward.State == RewardState.OPENED_TREASURE);
    public bool AreRewardsDamaged => _rewards != null && (IsNewSystem ? !IsCurrentWar && !_rewards.DidWinWar : _rewards.DidLoseWar);
    public bool IsCurrentWar => WarId == war.CurrentWarId && war.CurrentPhase == WarPhase.WAR;
    /// <summary>The guild has signed up, and its war is not over yet.</summary>
    public bool IsAtWar => war.CurrentPhase is > WarPhase.PRE_SIGN_UP and < WarPhase.FINISHED;
    public bool HasInfo => info.IsAvailable;

    /// <summary>Those in which the player's chest waits, by their place.</summary>
    public IReadOnlyList<int> WarsWithReward => !IsNewSystem ? []
        : [.. Wars.Index().Where(one => war.GetRewardsStatusByLocationId().TryGetValue(one.Item.LocationId, out var claimed) && !claimed).Select(one => one.Index)];

    bool IsNewSystem => features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM);

    public void Setup(string warId) => _receivedWarId = warId;

    public override void Selected()
    {
        Wars = dates.Read(withCurrent: true);
        war.InvalidateRewardsCache();
        (WarId, _rewards, _chests, RewardItems) = ("", null, null, []);
        DisposeOnDeselect(war.SubscribeForChanges(WarChanged));
        if ((Wars.Find(one => one.LocationId == _receivedWarId) ?? Wars.FirstOrDefault()) is { } first) Load(first.LocationId).Forget();
    }

    public Task OpenGuildInfo() => info.Open(ChestsInfoWindow.Tab.GUILD);

    /// <summary>A war that ends before the player's eyes opens its chests.</summary>
    void WarChanged()
    {
        if (_wasCurrentWar && !IsCurrentWar)
        {
            var ended = WarId;
            war.InvalidateRewardsCache();
            WarId = "";
            Load(ended).Forget();
        }
        else
        {
            if (_chests != null) Show(_chests); // more may be known of those who have opened them
            OnChange?.Invoke();
        }
    }

    /// <summary>Only the war that was chosen last is shown, whenever the answers come.</summary>
    async Task Load(string warId)
    {
        if (warId == WarId) return;
        (WarId, IsLoading, HasFailed, _chests, RewardItems) = (warId, true, false, null, []);
        _wasCurrentWar = IsCurrentWar;
        OnChange?.Invoke();
        var cancel = CancelOnDeselect();
        var reply = await war.GetPotentialRewards(warId, cancel);
        if (warId != WarId || cancel.IsCancellationRequested) return;
        (IsLoading, HasFailed, _rewards) = (false, !reply.Success, reply.Data);
        if (reply.Success) Show(reply.Data!.GuildWarRewards);
        else (WarId, _wasCurrentWar) = ("", false); // or the next change of the war would take it for one that has ended
        OnChange?.Invoke();
        if (!reply.Success) await WindowsHelper.PushErrorWindow(windowStack, reply.Error);
        if (IsNewSystem && reply.Data is { DidCollectAnyPoints: true } && gamestate.Wars.IndividualRewardsStatus.TryGetValue(warId, out var collected) && !collected)
            toasts.Show(new Toast { Description = "guild_war.points_collected.toast" });
    }

    void Show(GuildWarRewards rewards)
    {
        _chests = rewards;
        var (isCurrent, hasClaimed) = (IsCurrentWar, rewards.RewardsInfo.Exists(reward => reward.ClaimedUserId == gamestate.HeroId));
        IEnumerable<RewardInfo> chests = rewards.RewardsInfo;
        if (isCurrent && rewards.RewardsInfo.Count == 0) // what the war has brought so far
            chests = Enumerable.Repeat(new RewardInfo { State = _rewards!.DidGuildCaptureTreasury ? RewardState.CLOSED_TREASURE : RewardState.CLOSED },
                CommonChestAmount + TreasureChestAmount);
        RewardItems = [.. chests.Select((chest, index) =>
            new GuildWarSingleReward(WarId, index, chest.State, chest.ClaimedUserName, AreRewardsDamaged, !isCurrent && !hasClaimed, isCurrent)
            {
                Opener = chest.ClaimedUserName.Length > 0 ? Find(chest.ClaimedUserId) : null,
            })];
    }

    /// <summary>Those who have left since are no members any more.</summary>
    Member Find(int userId) => new()
    {
        UserId = userId, Profile = ProfileInfo.FromUserDetailsBaseInfo(userDetails.GetUserDetails(userId, UserDetails.Sections.BaseInfo).BaseInfo!),
    };

    public async Task<Result> Open(GuildWarSingleReward chest)
    {
        if (chest.IsOpen) return await ShowOpened(chest);
        if (!chest.CanUserOpen)
        {
            toasts.Show(new Toast { Description = chest.IsFromCurrentWar ? "guild_war.rewards.cant_claim" : "guild_war.rewards.already_claimed" });
            return Result.Ok;
        }
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "guild_war.guild_rewards.label", Content = new DetailCard(chest.NameIds) { Look = new(chest.Picture) },
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = ButtonConfigHelper.Default("guild_war.chest_reward.open.button"),
        });
        return answer == ConfirmWindow2.ActionType.OPTION_2 ? await Claim(chest) : Result.Ok;
    }

    async Task<Result> Claim(GuildWarSingleReward chest)
    {
        var rewards = _rewards!;
        var reply = await war.ClaimGuildChest(chest.WarId, chest.Index);
        if (!reply.Success) return reply;
        var claimed = reply.Data!;
        if (claimed.ChestAlreadyClaimed)
        {
            Update(chest.WarId, claimed);
            await WindowsHelper.PushInfoWindow(windowStack, "window.error.title", "guild_war.chest_reward.too_late");
            return Result.Ok;
        }
        Report(chest, rewards, claimed.Prizes);
        await windowStack.Ask(new ClaimChestRewardWindow(windowStack)
        {
            Title = chest.NameIds, Chest = chest.IsDamaged ? "wooden" : chest.IsTreasure ? "golden" : "silver",
            Source = EquipmentObtainAnalyticHelper.From.GUILD_WAR, Location = CreatureWindowLocation.GUILD_WAR, Sound = ChestSound.GuildWar,
            ChestName = $"guild_war_reward_{chest.Type}", GetPrizes = ClaimChestRewardWindow.Given(claimed.Prizes),
        });
        Update(chest.WarId, claimed);
        return Result.Ok;
    }

    void Update(string warId, GuildWarClaimGuildChestsMessage.Response reply)
    {
        if (warId != WarId || _rewards == null) return;
        _rewards = _rewards with { CommonChestAmount = reply.CommonChestAmount, TreasureChestAmount = reply.TreasureChestAmount };
        Show(reply.GuildWarRewards);
        OnChange?.Invoke();
    }

    void Report(GuildWarSingleReward chest, WarRewardsInfo rewards, List<RewardItem> prizes)
    {
        var time = Wars.Find(one => one.LocationId == chest.WarId)?.EndTimestamp ?? 0;
        analytics.Send(IsNewSystem
            ? analytics.GuildWarEvents.RewardEventNew(chest.Type, chest.WarId, chest.IsDamaged, rewards.OpponentGuildId, rewards.OpponentGuildLeague, prizes, time)
            : analytics.GuildWarEvents.RewardEvent(rewards.OpponentGuildId, chest.WarId, chest.Type, rewards.OpponentGuildLeague, prizes, time));
    }

    async Task<Result> ShowOpened(GuildWarSingleReward chest)
    {
        var prizes = await war.GetClaimedRewardDetails(chest.WarId, chest.Index, CancelOnDeselect());
        if (!prizes.Success) return prizes;
        await windowStack.Push(new GenericContentWindow(windowStack)
        {
            Title = "guild_war.guild_rewards.label", Content = new OpenedWarChest(chest, prizes.Data!), Option2 = ButtonConfigHelper.Ok("window.button.ok"),
        });
        return Result.Ok;
    }
}
