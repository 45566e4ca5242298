namespace Thornvale.Guilds.War;

/// <summary>Asks about a squad, and shows it once more.</summary>
public sealed class RemoveTeamWindow(WindowStack windowStack, WarSquad squad) : ConfirmWindow2(windowStack)
{
    public WarSquad Squad => squad;
}
