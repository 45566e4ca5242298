namespace Thornvale.Server.Referrals;

/// <summary>Whom a player has invited, as he is by now.</summary>
/// <param name="IsNew">He has just entered the code.</param>
[StoredAs("Friend")]
sealed record Friend(ProfileInfo Profile, bool IsNew)
{
    public static Friend Of(PlayerRequest player, PlayerDetails details, bool isNew) => new(details.Sign(player.PlayerId, player.State).Profile, isNew);
}

sealed class FriendArrives : Deed<Friend>
{
    protected override void Reach(PlayerRequest receiver, Friend friend)
    {
        var slots = receiver.State.Referrals.ReferralSlots;
        var slot = slots.Find(slot => !slot.IsEmpty && slot.ReferralId == friend.Profile.UserId) ?? (friend.IsNew
            ? slots.Where(slot => slot.IsEmpty).MinBy(slot => (slot.MaxPrestigeReached, slot.MaxLevelReached)) // where there is most to earn
            : null);
        if (slot == null) return; // sent away
        receiver.Change(s => s.Referrals);
        if (slot.IsEmpty) receiver.Notify(new NewReferralNotificationDetails { Type = NotificationType.NEW_REFERRAL, ReferralId = friend.Profile.UserId });
        (slot.IsEmpty, slot.ReferralId, slot.ProfileInfo) = (false, friend.Profile.UserId, friend.Profile);
        var reached = (friend.Profile.Prestige, friend.Profile.Level);
        if (reached.CompareTo((slot.MaxPrestigeReached, slot.MaxLevelReached)) > 0) (slot.MaxPrestigeReached, slot.MaxLevelReached) = reached;
        receiver.Tell<ReferralUpdateBroadcast>(receiver.PlayerId);
    }
}

/// <summary>Whoever was invited tells his friend of each new level.</summary>
sealed class Progress(PlayerStore players, PlayerDetails details) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        var (referrals, commander) = (player.State.Referrals, player.State.Commander);
        var missing = Core.Rules.ReferralRules.Slots - referrals.ReferralSlots.Count;
        if (missing > 0) player.Change(s => s.Referrals).ReferralSlots.AddRange(Enumerable.Range(0, missing).Select(_ => new ReferralSlot()));
        if (referrals.ReferrerId <= 0 || player.Memory<LastTold>() is var told && (told.Prestige, told.Level) == (commander.Prestige, commander.Level)) return;
        var now = player.Remember<LastTold>();
        (now.Prestige, now.Level) = (commander.Prestige, commander.Level);
        if (players.Look(referrals.ReferrerId) != null) player.Do(referrals.ReferrerId, Friend.Of(player, details, isNew: false)); // he may have deleted himself
    }

    [StoredAs("LastTold")]
    sealed class LastTold
    {
        public int Prestige { get; set; }
        public int Level { get; set; }
    }
}

/// <summary>His account is gone, and his place is free again.</summary>
[StoredAs("LostFriend")]
sealed record LostFriend(int Id);

sealed class FriendLeaves : Deed<LostFriend>
{
    protected override void Reach(PlayerRequest receiver, LostFriend friend)
    {
        var slots = receiver.State.Referrals.ReferralSlots;
        var index = slots.FindIndex(slot => !slot.IsEmpty && slot.ReferralId == friend.Id);
        if (index < 0) return;
        receiver.Change(s => s.Referrals).ReferralSlots[index] = Free(slots[index]);
        receiver.Tell<ReferralUpdateBroadcast>(receiver.PlayerId);
    }

    /// <summary>The same place for another friend. What has been earned with this one can still be taken there, and is not earned again.</summary>
    public static ReferralSlot Free(ReferralSlot slot) =>
        new() { ClaimedRewards = slot.ClaimedRewards, MaxPrestigeReached = slot.MaxPrestigeReached, MaxLevelReached = slot.MaxLevelReached };
}
