/*
 * Asks for the heroes collection check, with no parameters or response type.
 */
namespace Thornvale.Core.Net.Routes;

public class CheckHeroesCollectionEventMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "event/CheckHeroesCollection";
}
