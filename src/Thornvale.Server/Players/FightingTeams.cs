namespace Thornvale.Server.Players;

static class FightingTeams
{
    /// <summary>This team fights now: its kind of battle offers it again, and the player finds its heroes among those whom he used last.</summary>
    public static void UseTeam(this PlayerRequest player, string name, int indexPerType, IEnumerable<int> heroes)
    {
        player.Change(s => s.Teams).UseTeam(name, indexPerType);
        foreach (var id in heroes) player.ChangeItem(s => s.HeroCollection, id).LastUsed = (int)player.Now;
    }
}
