using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;

namespace Thornvale.Battles.Modes.Arena;

/// <summary>Leads through a battle against another player's team.</summary>
public abstract class DuelMode(string feature, BattleType battleType, BattleModeServices services) : BattleMode(feature, battleType, services)
{
    protected override object CreateTeamPanel(BattleRun run) => new TeamPanel(this, run, Editing, Services.Sounds) { Player = Services.Player.Get() };
    protected override object CreateSummary(BattleRun run, BattleResults results) =>
        new DuelSummaryPanel(this, run, results, Services.Summary, Services.Player, CanRetry);
    protected override BattleFight CreateFight(BattleRun run) => new DuelFight(run, Services);

    /// <summary>The player reads why, and chooses again.</summary>
    protected override async Task Refuse(BattleRun run, ErrorData error)
    {
        await ChangeStage(BattleStage.TEAM_SELECTION);
        WindowsHelper.PushErrorWindow(Services.WindowStack, error).Forget();
    }

    /// <summary>The same battle can be fought again.</summary>
    protected virtual bool CanRetry => false;
}
