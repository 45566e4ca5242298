using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.MultiBattle;

/// <summary>Whoever masters a battle may have it fought again and again.</summary>
public sealed class RepeatedBattles(MultiBattleService run, QuickBattles quickBattles, BattleInput input, EnergyRefillPurchaseHelper energyRefill,
    WindowStack windowStack, Gamestate gamestate, GameConfig config, Func<bool, MBSummaryWindow> createSummary)
{
    const string Refill = "energy_refill";

    /// <summary>The one that is going on, or the last one.</summary>
    public MultiBattleService Run => run;
    public QuickBattles QuickBattles => quickBattles;

    public bool CanUse(BattleRun battle) => QuickBattles.IsMastered(battle) && run.Unlocked() && run.CanAffordMultiBattle;

    public void WarnCannotUse(BattleRun battle)
    {
        if (!run.Unlocked() || !run.CanAffordMultiBattle)
        {
            var (prestige, level) = run.GetPlayerLevelToUnlockMultibattle();
            input.Warn("teamselection.multibattle.low_level.toast", $"{level}", $"{prestige}");
        }
        else if (!QuickBattles.IsMastered(battle)) input.Warn("teamselection.multibattle.less_stars.toast");
        else input.WarnCannotStart();
    }

    public int GetMaxBattleCount(BattleRun battle) =>
        battle.IsQuick ? Math.Min(config.MultibattleConfig.MaxSpeedTicketsBattles, quickBattles.Tickets) : run.GetMaxBattles();

    /// <summary>Buys energy for the next battle where the player has allowed it.</summary>
    /// <returns>Whether there is enough.</returns>
    public async Task<bool> FindEnergy(Price cost)
    {
        if (!HasEnough() && run.AutoRefillEnergy && (await energyRefill.BuyMarketRefill(Refill)).Success) run.RefillBought(energyRefill.MarketRefillCost(Refill));
        run.IsOutOfEnergy = !HasEnough();
        return !run.IsOutOfEnergy;

        bool HasEnough() => gamestate.GameItems.CanPay(cost);
    }

    /// <summary>Asks whether the player has had enough.</summary>
    /// <param name="cancel">The question is gone when its screen is.</param>
    public async Task<bool> AskToEnd(string message, CancellationToken cancel)
    {
        var question = ConfirmWindow2.Create(windowStack, "multibattle_battle.end_confirm.title", message,
            ButtonConfigHelper.EmptyCancel("multibattle_battle.end_confirm.cancel"), ButtonConfigHelper.Default("multibattle_battle.end_confirm.confirm"));
        using var close = cancel.Register(() => windowStack.Answer(question, ConfirmWindow2.ActionType.DEFAULT_CLOSE).Forget());
        return await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2;
    }

    /// <summary>Shows what the run has brought, until the player closes it.</summary>
    /// <param name="offerStatistics">The battles were not watched, and their statistics are still there.</param>
    /// <returns>Whether the player wants to see them.</returns>
    public Task<bool> ShowSummary(bool offerStatistics) => windowStack.Ask(createSummary(offerStatistics));
}
