/*
 * Names the guild/gs/UnlockHeroes broadcast and adds no payload.
 */
namespace Thornvale.Core.Net.Routes;

public class WarUnlockHeroesBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/UnlockHeroes";
}
