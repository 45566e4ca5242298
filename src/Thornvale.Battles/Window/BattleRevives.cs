using Thornvale.Client.Ui.Panels;

namespace Thornvale.Battles.Window;

/// <summary>Lets defeated heroes go on for a price.</summary>
public class BattleRevives(Gamestate gamestate, ReviveMessage message, [Inject("ProcessingLayer")] ExclusivePanelManager processing)
{
    public bool CanAfford(Price price) => gamestate.GameItems.CanPay(price);

    /// <summary>Pays; false when that was refused. Until then the player can neither give up nor look at something else.</summary>
    public virtual async Task<bool> Revive(string battleId, CancellationToken cancel) =>
        (await ProcessingPanelHelper.During(processing, () => message.SendAsync(new() { BattleId = battleId }, cancel))).Success;
}
