namespace Thornvale.Server.Battles;

/// <summary>Whom and what a player takes into a battle, as the requests say it.</summary>
public sealed record BattleTeam(List<int> Heroes, int LeaderId, int DragonId, List<string> Boosters)
{
    const int Nobody = -1;

    /// <summary>Refuses a team that cannot fight.</summary>
    /// <returns>How often each booster may be used.</returns>
    public Dictionary<string, int> Check(PlayerRequest player)
    {
        var state = player.State;
        Require(Heroes.Count is > 0 and <= Team.HERO_SLOTS && Heroes.Distinct().Count() == Heroes.Count, "One to five different heroes fight.");
        Require(Heroes.TrueForAll(state.HeroCollection.ContainsKey), "This hero is not yours.");
        Require(!state.Arena.ArenaSlots.Exists(slot => slot.TrainingInProgress && Heroes.Contains(slot.HeroId)), "Whoever trains can't fight.");
        Require(LeaderId == Nobody || Heroes.Contains(LeaderId), "The leader must fight, too.");
        Require(state.DragonCollection.ContainsKey(DragonId), "No team fights without a dragon.");
        Require(Boosters.Count <= state.GameItems.GetAmount(Supplies.BoosterSlot) && Boosters.Distinct().Count() == Boosters.Count,
            "There is no place for so many potions.");
        var boosters = Boosters.GetBoosterDict(player.Config.BoostersConfig, state.GameItems);
        Require(boosters.Values.All(amount => amount > 0), "You don't have this potion.");
        return boosters;
    }

    static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}
