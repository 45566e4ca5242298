/*
 * Names the guild/gs/WarUpdate broadcast and adds no payload.
 */
namespace Thornvale.Core.Net.Routes;

public class WarUpdateBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/WarUpdate";
}
