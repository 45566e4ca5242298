/*
 * Sends the chosen starting hero as text, not as a numeric id.
 */
namespace Thornvale.Core.Net.Routes;

public class SelectStartingHeroMessage : GamestateOnlyMessage<SelectStartingHeroMessage.Request>
{
    public override string Name => "tutorial/SelectStartingHero";

    public class Request : BaseRequestMsg
    {
        public string SelectedHero { get; set; } = "";
    }
}
