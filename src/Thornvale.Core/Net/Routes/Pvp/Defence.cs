/*
 * Declares the messages that set up the defending team: its heroes, dragon and background. They
 * belong to two route families, arenaPvp/ and pvp/, and the classes prefixed Old use the latter.
 * All of them name a request type but no response type, so the reply brings no typed payload of
 * their own. The arenaPvp/ requests fix their JSON keys with attributes, and the pvp/ ones do not.
 */
namespace Thornvale.Core.Net.Routes;

public class SetDefenseTeamBackgroundMessage : GamestateOnlyMessage<SetDefenseTeamBackgroundMessage.Request>
{
    public override string Name => "arenaPvp/SetDefenseTeamBackground";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("background")] public string Background { get; set; } = "";
    }
}

public class SetDefenseTeamDragonMessage : GamestateOnlyMessage<SetDefenseTeamDragonMessage.Request>
{
    public override string Name => "arenaPvp/SetDefenseTeamDragon";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Goes out as dragon_id, whereas the pvp/ request below has no such attribute; the two
        /// request types are therefore not interchangeable.
        /// </summary>
        [JsonProperty("dragon_id")] public int DragonId { get; set; }
    }
}

public class SetDefenseTeamHeroesMessage : GamestateOnlyMessage<SetDefenseTeamHeroesMessage.Request>
{
    public override string Name => "arenaPvp/SetDefenseTeamHeroes";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// The list is sent whole in one request rather than as single changes. Its key heroes_ids
        /// differs from the Heroes property of the pvp/ route.
        /// </summary>
        [JsonProperty("heroes_ids")] public List<int> HeroesIds { get; set; } = [];
        /// <summary>
        /// Left unset, it goes out as 0, so set it together with the heroes.
        /// </summary>
        [JsonProperty("leader_slot")] public int LeaderSlot { get; set; }
    }
}

/// <summary>
/// Unlocking and selecting are separate calls: this one sends the same background string as
/// SetDefenseTeamBackgroundMessage, but to another route.
/// </summary>
public class UnlockDefenseBackgroundMessage : GamestateOnlyMessage<UnlockDefenseBackgroundMessage.Request>
{
    public override string Name => "arenaPvp/UnlockDefenseBackground";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("background")] public string Background { get; set; } = "";
    }
}

public class ChangeBackgroundImageMessage : GamestateOnlyMessage<ChangeBackgroundImageMessage.Request>
{
    public override string Name => "pvp/ChangeBackgroundImage";

    public class Request : BaseRequestMsg
    {
        public string Background { get; set; } = "";
    }
}

public class OldSetDefenseTeamDragonMessage : GamestateOnlyMessage<OldSetDefenseTeamDragonMessage.Request>
{
    public override string Name => "pvp/SetDefenseTeamDragon";

    public class Request : BaseRequestMsg
    {
        public int DragonId { get; set; }
    }
}

public class OldSetDefenseTeamHeroesMessage : GamestateOnlyMessage<OldSetDefenseTeamHeroesMessage.Request>
{
    public override string Name => "pvp/SetDefenseTeamHeroes";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Carries integers like HeroesIds in the arenaPvp/ request, under a different property
        /// name.
        /// </summary>
        public List<int> Heroes { get; set; } = [];
        public int LeaderSlot { get; set; }
    }
}

public class UnlockBackgroundSlotMessage : GamestateOnlyMessage<UnlockBackgroundSlotMessage.Request>
{
    public override string Name => "pvp/UnlockBackgroundSlot";

    public class Request : BaseRequestMsg
    {
        public string Background { get; set; } = "";
    }
}
