using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>Whoever masters a battle may have it fought without watching. That costs a ticket.</summary>
public sealed class QuickBattles(SpeedTicketService tickets, BattleInput input, Gamestate gamestate, ApplicationNavigation navigation, WindowStack windows,
    ShopShelves shelves, AnalyticsManager analytics)
{
    const int StarsToMaster = 3;

    public int Tickets => tickets.GetSpeedTicketsAmount();

    /// <summary>Server time of the next tickets.</summary>
    public long NewTicketsAt => tickets.GetSpeedTicketResetTimestamp();

    public static bool IsMastered(BattleRun run) => run.Stars >= StarsToMaster;
    public bool CanUse(BattleRun run) => IsMastered(run) && Tickets > 0;

    /// <summary>The player wants to use a ticket, or rather not.</summary>
    public void Toggle(BattleRun run)
    {
        if (CanUse(run)) run.IsQuick = !run.IsQuick;
        else if (Tickets == 0 && gamestate.Commander.VipBoost is not { Active: true } && shelves.HasSubscriptions)
            windows.Push(new PrimeWindow(navigation, windows)).Forget(); // it brings more of them
        else input.Warn(Tickets > 0 ? "teamselection.skip_ticket.less_stars.toast" : "teamselection.skip_ticket.used_all.toast");
        analytics.Send(analytics.GamePreparationEvents.PrepareToFightEvent(GamePreparationEvents.PrepareToFightClick.Speed_ticket, run.Config.BattleType));
    }
}
