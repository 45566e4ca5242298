/*
 * Describes the heroStorage/Insert route, whose request sends a list of creatures to the one
 * storage given by index.
 */
namespace Thornvale.Core.Net.Routes;

public class MoveHeroesToStorageMessage : GamestateOnlyMessage<MoveHeroesToStorageMessage.Request>
{
    public override string Name => "heroStorage/Insert";

    public class Request : BaseRequestMsg
    {
        public List<int> CreatureIds { get; set; } = [];
        public int StorageIndex { get; set; }
    }
}
