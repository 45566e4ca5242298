using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.BattlePass;

/// <summary>The levels of a pass with their prizes, and those of the prestige before while they last.</summary>
public sealed class BattlePassPanel : SelectableModelBase, IChanges
{
    const string Source = "battle_pass_panel";

    readonly BattlePassService _passes;
    readonly BattlePassOfferWindowHelper _offers;
    readonly PurchaseService _store;
    readonly Gamestate _gamestate;
    readonly ToastManager2 _toasts;
    readonly ClaimRewardHelper _rewards;
    readonly SignalBus _signals;
    readonly BackButtonManager _back;
    readonly AnalyticsManager _analytics;

    public BattlePassPanel(BattlePassService passes, BattlePassOfferWindowHelper offers, PurchaseService store, Gamestate gamestate, ToastManager2 toasts,
        ClaimRewardHelper rewards, SignalBus signals, BackButtonManager back, AnalyticsManager analytics, WebContent help)
    {
        (_passes, _offers, _store, _gamestate, _toasts) = (passes, offers, store, gamestate, toasts);
        (_rewards, _signals, _back, _analytics, WebContent) = (rewards, signals, back, analytics, help);
        help.SetTargetContent(WebViewHelpContent.BATTLE_PASS);
    }

    public event Action? OnChange;

    public WebContent WebContent { get; }
    public BattlePassType CurrentTab { get; private set; }

    /// <summary>The player has just reached a new level.</summary>
    public bool CameFromNotification { get; private set; }

    /// <summary>None before the server has told them.</summary>
    public IReadOnlyList<BattlePassLevelItem> LevelItems { get; private set; } = [];
    public bool AreItemsReady { get; private set; }

    public PlayerCommander Player => _gamestate.Commander;

    /// <summary>What the player is working for.</summary>
    public (int Prestige, int Level) Next => _passes.GetNextAvailableLevel(Player.Prestige, Player.Level);
    /// <summary>That of the levels that are shown.</summary>
    public int Prestige => _passes.GetPrestigeLevel(CurrentTab);
    public bool BattlePassIsActive => _passes.IsPremiumPassUnlocked(CurrentTab);
    /// <summary>Not while the store is closed.</summary>
    public bool IsTicketSold => _passes.CanUnlockPremiumPass(CurrentTab) && _passes.GetPackageInfo(CurrentTab) != null;
    public bool DisplayPreviousPrestige => _passes.IsBattlePassAccessible(BattlePassType.PREVIOUS);
    public long PreviousEndTimestamp => _passes.SpecialOfferExpireTimestamp;
    public bool HasUnclaimedReward(BattlePassType type) => _passes.HasUnclaimedReward(type);

    /// <summary>Whoever doesn't ask for one of them comes to where something waits.</summary>
    public void SetupParameters(BattlePassSceneParameters? parameters)
    {
        var isPrevious = DisplayPreviousPrestige && (parameters?.Type == BattlePassType.PREVIOUS ||
            parameters == null && !HasUnclaimedReward(BattlePassType.CURRENT) && HasUnclaimedReward(BattlePassType.PREVIOUS));
        CurrentTab = isPrevious ? BattlePassType.PREVIOUS : BattlePassType.CURRENT;
        CameFromNotification = parameters?.CameFromNotification == true;
    }

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnConfigChangedSignal>(() => Load().Forget()));
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        _store.Changed += Refresh;
        DisposeOnDeselect(new GenericDisposable(() => _store.Changed -= Refresh));
        Load().Forget();
    }

    public void OnTabSelected(BattlePassType tab)
    {
        if (tab == CurrentTab) return;
        CurrentTab = tab;
        _back.SetActiveFeature(ApplicationFeatures.BATTLE_PASS,
            new BattlePassSceneParameters { Type = tab, CameFromNotification = CameFromNotification }); // who returns finds it as it is
        Load().Forget();
    }

    /// <summary>A new prestige has levels that nobody has asked for yet, and the last pass may have closed.</summary>
    public void Refresh()
    {
        if (CurrentTab == BattlePassType.PREVIOUS && !DisplayPreviousPrestige) CurrentTab = BattlePassType.CURRENT;
        if (AreItemsReady && _passes.GetLevels(CurrentTab).Length == 0) Load().Forget();
        else ShowLevels();
    }

    /// <summary>Opens the offer for the premium side.</summary>
    public async Task<Result> UnlockBattlePass()
    {
        if (IsTicketSold) return await _offers.Show(CurrentTab, Source);
        _toasts.Show(new Toast { Description = "store.unavailable" });
        return Result.Ok;
    }

    /// <summary>Takes the prize; without one to take it tells what is missing.</summary>
    public async Task<Result> OnLevelItemSelected(BattlePassLevelItem item, BattlePassRewardType type)
    {
        var isPremium = type == BattlePassRewardType.PREMIUM;
        if (isPremium ? _passes.CanClaimLevelPremiumReward(CurrentTab, item.Level) : _passes.CanClaimLevelFreeReward(CurrentTab, item.Level))
            return await ClaimReward(item.Level, type);
        if (isPremium && !BattlePassIsActive) return await UnlockBattlePass();
        if (!item.IsReached) _toasts.Show(new Toast { Description = "profile.battle_pass.cannot_claim_free_reward_toast" });
        return Result.Ok;
    }

    /// <summary>What lies in the light, from the top down.</summary>
    public IEnumerable<(int Level, BattlePassRewardType Type)> Waiting =>
        from item in LevelItems
        from type in Enum.GetValues<BattlePassRewardType>()
        where item.StatusOf(type) == BattlePassRewardStatus.CLAIMABLE
        select (item.Level, type);

    public Task<Result> ClaimAll() => _rewards.ClaimAll(Waiting.ToArray().Select(prize => ClaimReward(prize.Level, prize.Type)), Source);

    async Task<Result> ClaimReward(int level, BattlePassRewardType type)
    {
        var (tab, prestige) = (CurrentTab, _passes.GetPrestigeLevel(CurrentTab));
        var claimed = await _passes.TryClaimLevelRewardAsync(tab, level, type);
        if (!claimed.Success) return claimed;
        var rewards = claimed.Data!;
        _rewards.ShowClaimRewards(rewards, Source);
        _analytics.Send(_analytics.GamePreparationEvents.ClaimBattlePassReward(prestige, level, rewards, type == BattlePassRewardType.FREE ? "Free" : "Premium",
            tab == BattlePassType.CURRENT ? "Current" : "Previous"));
        return Result.Ok;
    }

    async Task Load()
    {
        (AreItemsReady, LevelItems) = (false, []);
        OnChange?.Invoke();
        await _passes.GetLevelInfoAsync(CurrentTab);
        AreItemsReady = true;
        ShowLevels();
    }

    void ShowLevels()
    {
        var isCurrent = CurrentTab == BattlePassType.CURRENT;
        var levels = AreItemsReady ? _passes.GetLevels(CurrentTab) : [];
        var (reached, progress) = isCurrent ? (Player.Level, Player.ExperienceNeeded > 0 ? Math.Clamp((float)Player.Experience / Player.ExperienceNeeded, 0, 1) : 0)
            : (levels.Length, 1);
        LevelItems = [.. levels.Select(level => new BattlePassLevelItem(level, reached, progress, !BattlePassIsActive))];
        OnChange?.Invoke();
    }
}
