namespace Thornvale.Battles.Window;

/// <summary>Lets defeated heroes go on for a price.</summary>
public class BattleRevives(Gamestate gamestate, ReviveMessage message)
{
    public bool CanAfford(Price price) => gamestate.GameItems.CanPay(price);

    /// <summary>Pays; false when that was refused.</summary>
    public virtual async Task<bool> Revive(string battleId, CancellationToken cancel) => (await message.SendAsync(new() { BattleId = battleId }, cancel)).Success;
}
