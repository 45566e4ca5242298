using Thornvale.Server.Battles;

namespace Thornvale.Server.Sparring;

/// <summary>Both sides as they fight.</summary>
static class SparringTeams
{
    /// <summary>Refuses a team that cannot fight.</summary>
    /// <param name="heroes">One for each place; below 0 where nobody stands.</param>
    public static Team Check(PlayerRequest player, List<int> heroes, int leaderSlot, int dragon)
    {
        var team = new Team { Heroes = [.. heroes.Take(Team.HERO_SLOTS)], LeaderSlot = leaderSlot, DragonId = dragon };
        new BattleTeam([.. team.Heroes.Where(hero => hero >= 0)], team.GetLeaderHero(), dragon, []).Check(player);
        return team;
    }

    public static BattlefieldTeamData Attackers(PlayerRequest player, Team team)
    {
        var heroes = Array.ConvertAll(team.Heroes, id =>
        {
            if (player.State.HeroCollection.GetItem(id)?.Clone() is not { } hero) return null;
            hero.PassiveAbilities = hero.GetBattleAbilities(player.Config);
            return hero;
        });
        var dragon = player.State.DragonCollection.GetItem(team.DragonId)!;
        return Create(heroes, team.LeaderSlot, new(dragon.DragonConfigId, dragon.Level), heroes.Sum(hero => hero?.Power ?? 0));
    }

    public static BattlefieldTeamData Defenders(GameConfig config, SparringTeam team) =>
        Create([.. team.Heroes.Select(hero => hero.ToCreature(config.CreaturesConfig))], team.LeaderIndex, team.Dragon, (int)team.Power);

    static BattlefieldTeamData Create(Creature?[] heroes, int leader, SimpleDragon? dragon, int power) =>
        new() { Dragon = dragon, Power = power, Waves = [new() { Heroes = heroes, LeaderSlot = leader }] };
}

/// <summary>The player's last fight, until he has told of it.</summary>
[StoredAs("SparringFight")]
sealed class SparringFight
{
    public string Id { get; set; } = "";
    public SparringTeam Enemy { get; set; } = new();
    public BattlefieldTeamData Team { get; set; } = new();
    public bool IsOver { get; set; }
}
