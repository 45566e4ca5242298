/*
 * Pairs four creature and hero-storage routes with their request bodies. Each message class fixes
 * its route in Name and its payload through the type argument of GamestateOnlyMessage, and none
 * declares a response type of its own.
 */
namespace Thornvale.Core.Net.Routes;

public class CreatureLockMessage : GamestateOnlyMessage<CreatureLockMessage.Request>
{
    public override string Name => "creature/SetLocked";

    public class Request : BaseRequestMsg
    {
        public int Id { get; set; }
        public bool Locked { get; set; }
    }
}

public class HeroesSlotsExpandMessage : GamestateOnlyMessage<HeroesSlotsExpandMessage.Request>
{
    public override string Name => "heroesSlots/Expand";

    public class Request : BaseRequestMsg
    {
        public bool UseSoftCurrency { get; set; }
        public int StorageIndex { get; set; }
    }
}

public class MoveHeroesToStorageMessage : GamestateOnlyMessage<MoveHeroesToStorageMessage.Request>
{
    public override string Name => "heroStorage/Insert";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Starts as an empty list, so a request built without ids carries no creatures rather than
        /// null.
        /// </summary>
        public List<int> CreatureIds { get; set; } = [];
        public int StorageIndex { get; set; }
    }
}

public class RemoveHeroesFromStorageMessage : GamestateOnlyMessage<RemoveHeroesFromStorageMessage.Request>
{
    public override string Name => "heroStorage/Remove";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// There is no storage index beside it, so the creature ids alone must identify what is
        /// taken out.
        /// </summary>
        public List<int> CreatureIds { get; set; } = [];
    }
}
