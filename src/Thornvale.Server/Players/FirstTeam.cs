using Thornvale.Server.Battles;

namespace Thornvale.Server.Players;

/// <summary>The team with which players begin: whoever is there comes along. Nobody can choose one before the lessons are over.</summary>
static class FirstTeam
{
    public static void Fill(PlayerRequest player)
    {
        var (state, teams) = (player.State, player.Change(s => s.Teams));
        var old = teams.Teams.Find(team => team.Name == nameof(BattleType.HEX_MAP));
        int[] heroes = [.. (old?.Heroes ?? []).Where(state.HeroCollection.ContainsKey).Union(state.HeroCollection.Keys).Take(Team.HERO_SLOTS)];
        var dragon = old != null && state.DragonCollection.ContainsKey(old.DragonId) ? old.DragonId : state.DragonCollection.Keys.FirstOrDefault();
        var team = Team.Empty(Team.HERO_SLOTS, nameof(BattleType.HEX_MAP), dragon);
        heroes.CopyTo(team.Heroes, 0);
        state.GameItems.Where(item => item.Amount > 0 && player.Config.GameItemsConfig.GetCategory(item.Name) == GameItemCategory.BOOSTER).Select(item => item.Name)
            .Take(state.GameItems.GetAmount(Supplies.BoosterSlot)).ToArray().CopyTo(team.Boosters, 0);
        team.Power = heroes.Sum(id => state.HeroCollection.GetItem(id)!.Power);
        team.IsUsedLast = true;
        teams.SetTeams([team, .. teams.Teams.Where(other => other != old && other.Name.Length > 0)]);
    }
}
