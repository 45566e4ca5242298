/*
 * Describes the heroStorage/Remove route, whose request lists creature ids and names no storage.
 */
namespace Thornvale.Core.Net.Routes;

public class RemoveHeroesFromStorageMessage : GamestateOnlyMessage<RemoveHeroesFromStorageMessage.Request>
{
    public override string Name => "heroStorage/Remove";

    public class Request : BaseRequestMsg
    {
        public List<int> CreatureIds { get; set; } = [];
    }
}
