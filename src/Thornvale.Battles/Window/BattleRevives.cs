using Thornvale.Core.Net.Messages;

namespace Thornvale.Battles.Window;

/// <summary>Lets defeated heroes go on for a price.</summary>
public class BattleRevives(Gamestate gamestate, ReviveMessage message)
{
    public bool CanAfford(Price price) => gamestate.GameItems.CanPay(price);

    /// <summary>Pays. Until that is done the player can neither give up nor look at something else.</summary>
    public virtual Task<MessageResult> Revive(string battleId, CancellationToken cancel) =>
        message.DecideAsync(new() { BattleId = battleId }, cancel);
}
