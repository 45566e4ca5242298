/*
 * Confirms which hero was picked in a running selection, identified by an int process id, and
 * returns the rewards in a list that starts out empty.
 */
namespace Thornvale.Core.Net.Routes;

public class SelectHeroFromBlessingMessage : GamestateWithResponseMessage<SelectHeroFromBlessingMessage.Request, SelectHeroFromBlessingMessage.Response>
{
    public override string Name => "scroll/ConfirmSelection";

    public class Request : BaseRequestMsg
    {
        public int ProcessId { get; set; }
        public int SelectedHero { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
