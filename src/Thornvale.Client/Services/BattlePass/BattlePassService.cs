using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.BattlePass;

public enum BattlePassRewardType { FREE, PREMIUM }

/// <summary>
/// Prizes for the player's own levels: some for everybody, others for those who have bought the pass of a prestige. That of the prestige before
/// stays open for a while.
/// </summary>
public sealed class BattlePassService : IDisposable
{
    public const string CurrentPackage = "battle_pass_current_prestige";
    const string PreviousPackage = "battle_pass_previous_prestige";

    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly IServerClock _clock;
    readonly BuyPackageService _packages;
    readonly GetBattlePassRewardsMessage _getRewards;
    readonly ClaimBattlePassRewardMessage _claimReward;
    readonly IDisposable _configChange;

    /// <summary>The names of the prizes, by prestige and level.</summary>
    readonly Dictionary<int, List<List<string>>> _rewards = [];

    public BattlePassService(Gamestate gamestate, GameConfig config, IServerClock clock, BuyPackageService packages, SignalBus signalBus,
        GetBattlePassRewardsMessage getRewards, ClaimBattlePassRewardMessage claimReward)
    {
        (_gamestate, _config, _clock, _packages, _getRewards, _claimReward) = (gamestate, config, clock, packages, getRewards, claimReward);
        _configChange = signalBus.Subscribe<OnConfigChangedSignal>(_rewards.Clear);
    }

    PlayerCommander Commander => _gamestate.Commander;

    public int GetPrestigeLevel(BattlePassType type) => type == BattlePassType.CURRENT ? Commander.Prestige : Commander.Prestige - 1;
    public BattlePassPrestigeState? GetPrestigeState(BattlePassType type) => GetPrestigeState(GetPrestigeLevel(type));
    public BattlePassPrestigeState? GetPrestigeState(int prestige) => _gamestate.BattlePass.PrestigeStates.GetValueOrDefault(prestige);

    /// <summary>The level after another one, maybe the first of the next prestige.</summary>
    public (int Prestige, int Level) GetNextAvailableLevel(int currentPrestige, int currentLevel) =>
        currentLevel < (GetPrestigeState(BattlePassType.CURRENT)?.Levels ?? 0)
            ? (currentPrestige, currentLevel + 1) : (Math.Min(currentPrestige + 1, _config.PrestigeConfig.MaxPrestige), 1);

    public bool IsPremiumPassUnlocked(int prestige) => _gamestate.BattlePass.UnlockedPremiumPasses.Contains(prestige);
    public bool IsPremiumPassUnlocked(BattlePassType type) => IsPremiumPassUnlocked(GetPrestigeLevel(type));

    /// <summary>The last pass closes when its time is over, or when nothing of it is left.</summary>
    public bool IsBattlePassAccessible(BattlePassType type) =>
        type == BattlePassType.CURRENT || GetPrestigeState(type) is { } last && _clock.CurrentServerTime < last.ExpireTimestamp &&
        (last.ClaimedFreeRewards.Length < last.Levels || last.ClaimedPremiumRewards.Length < last.Levels);

    public long SpecialOfferExpireTimestamp => GetPrestigeState(BattlePassType.PREVIOUS)?.ExpireTimestamp ?? 0;

    public bool CanUnlockPremiumPass(BattlePassType type) =>
        !IsPremiumPassUnlocked(type) && (type == BattlePassType.CURRENT || _clock.CurrentServerTime < SpecialOfferExpireTimestamp);

    public bool HasUnclaimedReward(BattlePassType type) =>
        IsBattlePassAccessible(type) && GetPrestigeState(type) is { } state && ReachedLevels(type) is var reached &&
        (state.ClaimedFreeRewards.Length < reached || IsPremiumPassUnlocked(type) && state.ClaimedPremiumRewards.Length < reached);
    public bool HasAnyUnclaimedRewards => HasUnclaimedReward(BattlePassType.CURRENT) || HasUnclaimedReward(BattlePassType.PREVIOUS);

    public bool CanClaimLevelFreeReward(BattlePassType type, int level) =>
        GetPrestigeState(type) is { } state && IsReached(type, state, level) && !state.ClaimedFreeRewards.Contains(level);
    public bool CanClaimLevelPremiumReward(BattlePassType type, int level) =>
        GetPrestigeState(type) is { } state && IsReached(type, state, level) && IsPremiumPassUnlocked(type) && !state.ClaimedPremiumRewards.Contains(level);

    public static string GetPackageId(BattlePassType type) => type == BattlePassType.CURRENT ? CurrentPackage : PreviousPackage;
    public static Result<BattlePassType> GetBattlePassType(string id) => id switch
    {
        CurrentPackage => new(BattlePassType.CURRENT),
        PreviousPackage => new(BattlePassType.PREVIOUS),
        _ => new(id, "Unhandled BattlePassType id", -1),
    };
    public PackageBaseData? GetPackageInfo(BattlePassType type) => _packages.GetPackageInfo(GetPackageId(type));

    /// <summary>All levels of a pass; none when the server does not answer.</summary>
    public async Task<BattlePassLevelInfo[]> GetLevelInfoAsync(BattlePassType type) =>
        _rewards.ContainsKey(GetPrestigeLevel(type)) || await UpdateAllPrestige() ? GetLevels(type) : [];

    /// <summary>Asks the server what the levels give.</summary>
    public async Task<bool> UpdateAllPrestige()
    {
        var answer = await _getRewards.SendAsync(new());
        if (!answer.Success) return false;
        foreach (var pass in answer.Response.PrestigeRewards) _rewards[pass.Prestige] = pass.Rewards;
        return true;
    }

    public async Task<Result<List<RewardItem>>> TryClaimLevelRewardAsync(BattlePassType type, int level, BattlePassRewardType rewardType)
    {
        var prestige = GetPrestigeLevel(type);
        var answer = await _claimReward.DecideAsync(new() { Prestige = prestige, Level = level, RewardType = rewardType.ToString() });
        return new(answer, answer.Response?.Rewards!);
    }

    /// <summary>As far as they are known: see <see cref="UpdateAllPrestige"/>.</summary>
    public BattlePassLevelInfo[] GetLevels(BattlePassType type)
    {
        var (prestige, state) = (GetPrestigeLevel(type), GetPrestigeState(type));
        var (reached, isBought) = (ReachedLevels(type), IsPremiumPassUnlocked(type));
        return [.. _rewards.GetValueOrDefault(prestige, []).Select((names, index) => new BattlePassLevelInfo(index + 1,
            StatusOf(index + 1, state?.ClaimedFreeRewards), isBought ? StatusOf(index + 1, state?.ClaimedPremiumRewards) : BattlePassRewardStatus.LOCKED,
            RewardsOf(index + 1, names.ElementAtOrDefault(0), state?.PreparedFreeRewards),
            RewardsOf(index + 1, names.ElementAtOrDefault(1), state?.PreparedPremiumRewards)))];

        BattlePassRewardStatus StatusOf(int level, int[]? claimed) =>
            level > reached ? BattlePassRewardStatus.LOCKED : claimed?.Contains(level) == true ? BattlePassRewardStatus.CLAIMED : BattlePassRewardStatus.CLAIMABLE;
    }

    public void Dispose() => _configChange.Dispose();

    IReadOnlyList<RewardItem> RewardsOf(int level, string? name, Dictionary<string, BattlePassRewardsList>? prepared) =>
        prepared?.GetValueOrDefault($"{level}")?.Rewards ?? (IReadOnlyList<RewardItem>)(_config.NamedRewardsConfig.GetValueOrDefault(name ?? "")?.Rewards ?? []);

    /// <summary>Whoever has a new prestige has all levels of the last one.</summary>
    int ReachedLevels(BattlePassType type) => type == BattlePassType.CURRENT ? Commander.Level : GetPrestigeState(type)?.Levels ?? 0;

    bool IsReached(BattlePassType type, BattlePassPrestigeState state, int level) => level >= 1 && level <= state.Levels && level <= ReachedLevels(type);
}
