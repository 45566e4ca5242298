using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Client.Services.Referrals;

public enum RewardCategory { INVITED, INVITING, EXTRA }

/// <summary>Friends whom the player has invited, and what both sides get for it.</summary>
public sealed class ReferralService
{
    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly GetReferralCodeMessage _getCode;
    readonly CheckReferralCodeMessage _checkCode;
    readonly RemoveReferralMessage _remove;
    readonly ClaimReferralRewardMessage _claim;
    string _referralCode = "";
    bool _referralsVisitedInCurrentSession;

    public ReferralService(Gamestate gamestate, GameConfig config, GetReferralCodeMessage getCode, CheckReferralCodeMessage checkCode, RemoveReferralMessage remove,
        ClaimReferralRewardMessage claim, SignalBus signals)
    {
        (_gamestate, _config, _getCode, _checkCode, _remove, _claim) = (gamestate, config, getCode, checkCode, remove, claim);
        signals.Subscribe<OnAccountChangedSignal>(() => (_referralCode, _referralsVisitedInCurrentSession) = ("", false));
    }

    public ReferralsConfig Config => _config.ReferralsRewardsConfig;
    public Core.Model.State.Referrals Referrals => _gamestate.Referrals;
    public bool HasReferrer => Referrals.ReferrerId > 0;
    public bool CanEnterCode => !HasReferrer && _gamestate.Commander.HighestLevel < Config.MaxLevelToEnterCode;

    public async Task<Result<string>> GetReferralCode()
    {
        if (_referralCode.Length > 0) return new(_referralCode);
        var answer = await _getCode.SendAsync(new());
        if (!answer.Success) return answer;
        return new(_referralCode = answer.Response.ReferralCode);
    }

    /// <returns>0 when the code was accepted, and otherwise why not.</returns>
    public async Task<Result<int>> CheckReferralCode(string code)
    {
        var answer = await _checkCode.DecideAsync(new() { ReferralCode = code });
        if (!answer.Success) return answer;
        return new(answer.Response.CodeStatus);
    }

    public async Task<Result> RemoveReferral(int referralId) => await _remove.DecideAsync(new() { ReferralId = referralId });

    public async Task<Result> ClaimReferralReward(RewardCategory category, int rewardId, int slot) =>
        await _claim.DecideAsync(new() { RewardCategory = $"{category}", RewardId = rewardId, ReferralSlot = slot });

    /// <param name="slot">Of the friend whose progress counts; -1 for the other categories.</param>
    public bool IsClaimable(RewardCategory category, ReferralRewardData reward, int slot) => category switch
    {
        RewardCategory.INVITED => HasReferrer && reward.IsReached(_gamestate.Commander.Prestige, _gamestate.Commander.Level),
        RewardCategory.INVITING => Referrals.ReferralSlots.ElementAtOrDefault(slot) is { } friend && reward.IsReached(friend),
        _ => reward.Reward.Name.Length > 0 && reward.IsReachedByAll(Referrals),
    } && !IsClaimed(category, reward, slot);

    public bool IsClaimed(RewardCategory category, ReferralRewardData reward, int slot)
    {
        var claimed = category == RewardCategory.INVITING ? Referrals.ReferralSlots.ElementAtOrDefault(slot)?.ClaimedRewards : Referrals.ClaimedRewards;
        return claimed?.Contains(reward.Id) == true;
    }

    public bool NotifyNewReward() =>
        Config.InvitedRewards.Exists(reward => IsClaimable(RewardCategory.INVITED, reward, -1)) ||
        Config.InvitingRewards.Exists(reward =>
            Enumerable.Range(0, Referrals.ReferralSlots.Count).Any(slot => IsClaimable(RewardCategory.INVITING, reward, slot))) ||
        IsClaimable(RewardCategory.EXTRA, Config.ExtraReward, -1);

    /// <summary>Whoever has no friends yet is reminded once.</summary>
    public bool CanShowNotification() => NotifyNewReward() || !_referralsVisitedInCurrentSession && Referrals.ReferralSlots.TrueForAll(slot => slot.IsEmpty);

    public void SetReferralsAsVisitedInCurrentSession() => _referralsVisitedInCurrentSession = true;
}

public sealed class ReferralsInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ReferralService>();
        services.Factory<ReferralsInviteWindow>();
    }
}
