/*
 * Reports the id of the hex whose tutorial action was shown.
 */
namespace Thornvale.Core.Net.Routes;

public class HexTutorialShownMessage : GamestateOnlyMessage<HexTutorialShownRequest>
{
    public override string Name => "tutorial/hexAction";
}

public class HexTutorialShownRequest : BaseRequestMsg
{
    public string HexId { get; set; } = "";
}
