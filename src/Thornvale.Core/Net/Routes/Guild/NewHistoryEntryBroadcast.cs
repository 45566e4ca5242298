/*
 * Names the guild/gs/AddWarToHistory broadcast and adds no payload.
 */
namespace Thornvale.Core.Net.Routes;

public class NewHistoryEntryBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "guild/gs/AddWarToHistory";
}
