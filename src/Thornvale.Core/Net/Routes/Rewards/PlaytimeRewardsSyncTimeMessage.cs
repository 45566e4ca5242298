/*
 * Declares the playtimeRewards/SyncTime message, which sends a time for a playtime rewards id and
 * receives the synced time.
 */
namespace Thornvale.Core.Net.Routes;

public class PlaytimeRewardsSyncTimeMessage : GamestateWithResponseMessage<PlaytimeRewardsSyncTimeMessage.Request, PlaytimeRewardsSyncTimeMessage.Response>
{
    public override string Name => "playtimeRewards/SyncTime";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Constant, so no caller can make this request resendable.
        /// </summary>
        public override bool CanBeResent => false;
        public int PlaytimeRewardsId { get; set; }
        public int TimeToSync { get; set; }
    }

    public class Response
    {
        public int SyncedTime { get; set; }
    }
}
