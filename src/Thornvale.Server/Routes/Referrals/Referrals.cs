using Thornvale.Server.Referrals;

namespace Thornvale.Server.Routes.Referrals;

sealed class GetReferralCode : Route<GetReferralCodeMessage.Request, GetReferralCodeMessage.Response>
{
    protected override GetReferralCodeMessage.Response Handle(PlayerRequest player, GetReferralCodeMessage.Request request) =>
        new() { ReferralCode = ReferralCode.Of(player.PlayerId) };
}

/// <summary>Makes the player the friend of whoever gave him the code. One at a time: two could invite each other, and many share a place.</summary>
sealed class CheckReferralCode(PlayerStore players, PlayerDetails details, WaitingDeeds deeds)
    : Route<CheckReferralCodeMessage.Request, CheckReferralCodeMessage.Response>, ISharing
{
    enum Status { ACCEPTED, WRONG_CODE, OWN_CODE, NOBODY, NO_PLACE, FRIENDS_ALREADY, ENTERED_YOURS }

    protected override CheckReferralCodeMessage.Response Handle(PlayerRequest player, CheckReferralCodeMessage.Request request)
    {
        var (state, owner) = (player.State, ReferralCode.Read(request.ReferralCode));
        if (state.Referrals.ReferrerId > 0 || state.Commander.HighestLevel >= player.Config.ReferralsRewardsConfig.MaxLevelToEnterCode)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "You can't enter a code any more.");
        var status = Check(player, owner);
        if (status == Status.ACCEPTED)
        {
            player.Change(s => s.Referrals).ReferrerId = owner;
            player.Do(owner, Friend.Of(player, details, isNew: true));
        }
        return new() { CodeStatus = (int)status };
    }

    Status Check(PlayerRequest player, int owner)
    {
        if (owner <= 0) return Status.WRONG_CODE;
        if (owner == player.PlayerId) return Status.OWN_CODE;
        if (player.State.Referrals.ReferralSlots.Exists(slot => slot.ReferralId == owner)) return Status.FRIENDS_ALREADY;
        // Before his state: whoever reaches him just now may be counted in both, but not in neither.
        var coming = deeds.For<Friend>(owner).Where(friend => friend.IsNew).Select(friend => friend.Profile.UserId);
        var gone = deeds.For<LostFriend>(owner).Select(friend => friend.Id);
        if (players.Look(owner) is not { } other) return Status.NOBODY;
        if (other.Referrals.ReferrerId == player.PlayerId) return Status.ENTERED_YOURS;
        var friends = other.Referrals.ReferralSlots.Where(slot => !slot.IsEmpty).Select(slot => slot.ReferralId).Union(coming).Except(gone);
        return friends.Count() < ReferralRules.Slots ? Status.ACCEPTED : Status.NO_PLACE;
    }
}

/// <summary>Makes room for another friend.</summary>
sealed class RemoveReferral : Route<RemoveReferralMessage.Request, RemoveReferralMessage.Response>
{
    protected override RemoveReferralMessage.Response Handle(PlayerRequest player, RemoveReferralMessage.Request request)
    {
        var index = player.State.Referrals.ReferralSlots.FindIndex(slot => !slot.IsEmpty && slot.ReferralId == request.ReferralId);
        if (index < 0) throw new RequestRefused(ServerError.NOT_FOUND, "This friend is not here.");
        var slots = player.State.Referrals.ReferralSlots;
        if (player.Config.ReferralsRewardsConfig.IsSettled(slots[index])) throw new RequestRefused(ServerError.NOT_ALLOWED, "This friend stays.");
        player.Change(s => s.Referrals).ReferralSlots[index] = FriendLeaves.Free(slots[index]);
        return new() { RemovedSlot = index + 1 };
    }
}

sealed class ClaimReferralReward(Prizes prizes) : Route<ClaimReferralRewardMessage.Request, ClaimReferralRewardMessage.Response>
{
    protected override ClaimReferralRewardMessage.Response Handle(PlayerRequest player, ClaimReferralRewardMessage.Request request)
    {
        var (config, referrals, commander) = (player.Config.ReferralsRewardsConfig, player.State.Referrals, player.State.Commander);
        var slot = referrals.ReferralSlots.ElementAtOrDefault(request.ReferralSlot);
        var (reward, isReached, claimed) = request.RewardCategory switch
        {
            "INVITED" => (Find(config.InvitedRewards), (Func<ReferralRewardData, bool>)IsReachedByGuest, referrals.ClaimedRewards),
            "INVITING" when slot != null => (Find(config.InvitingRewards), reward => reward.IsReached(slot), slot.ClaimedRewards),
            "EXTRA" => (Find([config.ExtraReward]), reward => reward.IsReachedByAll(referrals), referrals.ClaimedRewards),
            _ => throw new RequestRefused(ServerError.BAD_REQUEST, "There is no such reward."),
        };
        if (reward == null) throw new RequestRefused(ServerError.NOT_FOUND, "There is no such reward.");
        if (!isReached(reward) || claimed.Contains(reward.Id)) throw new RequestRefused(ServerError.NOT_ALLOWED, "This reward can't be taken.");
        player.Change(s => s.Referrals);
        claimed.Add(reward.Id);
        prizes.Give(player, [reward.Reward]);
        return new() { RewardId = reward.Id };

        bool IsReachedByGuest(ReferralRewardData reward) => referrals.ReferrerId > 0 && reward.IsReached(commander.Prestige, commander.Level);
        ReferralRewardData? Find(List<ReferralRewardData> rewards) => rewards.Find(reward => reward.Id == request.RewardId);
    }
}
