namespace Thornvale.Client.Services.Inbox;

/// <summary>Whether the rewards in the inbox need the player's attention.</summary>
public sealed class PlayerInboxRewardsService(Gamestate gamestate, IServerClock serverClock)
{
    const int Soon = 48 * 60 * 60;

    /// <returns>When the next reward is lost; 0 without rewards.</returns>
    public long NextValidTimestamp() => gamestate.InboxRewardsCollection.AllItemsEnumerable.Select(reward => reward.ValidTimestamp).DefaultIfEmpty().Min();

    /// <returns>The same, but 0 when there is time.</returns>
    public long GetNextInboxItemExpirationUnder48H() => NextValidTimestamp() is var next && next - serverClock.CurrentServerTime <= Soon ? next : 0;
}
