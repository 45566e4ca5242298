using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>Whoever masters a battle may have it fought without watching. That costs a ticket, of which every day brings new ones.</summary>
public sealed class SpeedTicketService(Gamestate gamestate, IServerClock clock, BattleInput input)
{
    const int StarsToMaster = 3, Day = 24 * 60 * 60;

    public int Tickets => gamestate.GameItems.GetAmount("speedbattle_ticket");

    /// <summary>Server time of the next tickets.</summary>
    public long NewTicketsAt => (clock.CurrentServerTime / Day + 1) * Day;

    public bool CanUse(BattleRun run) => run.Stars >= StarsToMaster && Tickets > 0;

    /// <summary>The player wants to use a ticket, or rather not.</summary>
    public void Toggle(BattleRun run)
    {
        if (CanUse(run)) run.IsQuick = !run.IsQuick;
        else input.Warn(Tickets > 0 ? "teamselection.skip_ticket.less_stars.toast" : "teamselection.skip_ticket.used_all.toast");
    }
}
