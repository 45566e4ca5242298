/*
 * Names the guild/gs/RaidBossNotification broadcast and adds no payload.
 */
namespace Thornvale.Core.Net.Routes;

public class NewRaidBossBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/RaidBossNotification";
}
