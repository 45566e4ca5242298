namespace Thornvale.Server.Players;

/// <summary>Heroes whom the player gives up for something. What they wore stays, and teams forget them.</summary>
public sealed class Farewells(Wardrobe wardrobe, HeroRecords records)
{
    /// <summary>The heroes, if the player may give them up for this one; otherwise the request is refused.</summary>
    public static Creature[] Check(PlayerRequest player, IReadOnlyCollection<int> heroes, int target)
    {
        if (heroes.Distinct().Count() != heroes.Count || heroes.Contains(target))
            throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody can be given up twice, or for himself.");
        Creature[] found = [.. heroes.Select(player.State.HeroCollection.GetItem).OfType<Creature>()];
        if (found.Length != heroes.Count) throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        return Array.Find(found, hero => !hero.CanBeGivenUp()) == null ? found : throw new RequestRefused(ServerError.NOT_ALLOWED, "This hero is needed elsewhere.");
    }

    /// <summary>In coins, for a hero of so many stars, or what stands in for him.</summary>
    public static int GetFee(PlayerRequest player, int ascension) =>
        player.Config.CreatureBurnXpConfig.Find(entry => entry.Ascension == ascension)?.UpgradeCoinCost ?? 0;

    public void GiveUp(PlayerRequest player, IReadOnlyCollection<Creature> heroes)
    {
        foreach (var hero in heroes)
        {
            wardrobe.LeaveAll(player, hero.Id);
            player.RemoveItem(s => s.HeroCollection, hero.Id);
            player.Withdraw<HeroListNotificationDetails>(news => news.HeroId == $"{hero.Id}");
            player.Withdraw<AscensionHeroNotificationDetails>(news => news.HeroId == hero.Id);
        }
        int[] gone = [.. heroes.Select(hero => hero.Id)];
        foreach (var team in player.State.Teams.Where(team => team.Heroes.Intersect(gone).Any()))
        {
            player.Change(nameof(Gamestate.Teams));
            team.Heroes = [.. team.Heroes.Select(id => gone.Contains(id) ? -1 : id)];
        }
        records.RenewAll(player, _ => false);
    }
}
