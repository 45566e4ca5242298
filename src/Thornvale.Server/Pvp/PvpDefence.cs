using Thornvale.Server.Company;

namespace Thornvale.Server.Pvp;

/// <summary>The team that fights for a player while he is away.</summary>
public sealed class PvpDefence(GameWorld world, PvpRecords records, PvpOpponents opponents, PlayerStore players, ComputedPlayers company,
    SilentBattles battles, Random random)
{
    const int KeptReports = 20, SecondsPerHour = 3600, Near = 10;

    Economy.DefenceRules Rules => world.Economy.Arena.Defence;

    /// <summary>Who trains can't be chosen. Another dragon changes nothing about those who defend already.</summary>
    public static void Choose(PlayerRequest player, IEnumerable<int> heroes, int leaderSlot)
    {
        if (player.State.HeroCollection.GetCreaturesWithIds(heroes).Any(hero => hero.LockedBy.Contains(CapturingFeature.TRAINING_ARENA)))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This hero has something else to do.");
        Save(player, team => (team.Heroes, team.LeaderSlot) = ([.. heroes], leaderSlot));
    }

    /// <summary>Those whom he has chosen stay with it.</summary>
    public static void Save(PlayerRequest player, Action<Team> change)
    {
        var teams = player.Change(s => s.Teams);
        var saved = PvpTeams.Saved(player.State);
        var team = (saved ?? PvpTeams.DefenceOf(player.State)).Clone();
        (team.Name, team.IndexPerType) = (nameof(BattleType.PVP_DEFENSE), 0);
        change(team);
        var heroes = team.Heroes.Where(hero => hero != -1).ToArray();
        var areHis = heroes.Distinct().Count() == heroes.Length && heroes.All(player.State.HeroCollection.ContainsKey);
        if (heroes.Length == 0 || !areHis || team.Heroes.Length > Team.HERO_SLOTS)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "One to five different heroes of yours defend.");
        if (!player.State.DragonCollection.ContainsKey(team.DragonId)) throw new RequestRefused(ServerError.NOT_ALLOWED, "This dragon is not yours.");
        team.Power = player.State.HeroCollection.GetCreaturesWithIds(heroes).Sum(hero => hero.Power);
        teams.SetTeams([.. teams.Teams.Where(other => other.Name != team.Name), team]);
        player.Did("change_defence_team");
        foreach (var hero in player.State.HeroCollection.AllItems.Where(hero => hero.LockedBy.Contains(CapturingFeature.PVP_DEFENDER) != heroes.Contains(hero.Id)))
        {
            var others = hero.LockedBy.Where(feature => feature != CapturingFeature.PVP_DEFENDER);
            player.ChangeItem(s => s.HeroCollection, hero.Id).LockedBy = [.. heroes.Contains(hero.Id) ? others.Append(CapturingFeature.PVP_DEFENDER) : others];
        }
    }

    /// <summary>What has happened since somebody last looked: computed players of his own strength have tried his defence.</summary>
    public void CatchUp(PlayerRequest player)
    {
        var (pause, since) = (Rules.Hours * SecondsPerHour, player.Memory<PvpMemory>().DefendedUntil);
        var attacks = (player.Now - since) / pause;
        if (attacks <= 0) return;
        player.Remember<PvpMemory>().DefendedUntil = since + attacks * pause;
        for (var attack = Math.Min(attacks, Rules.MostAttacks) - 1; attack >= 0; attack--)
        {
            var points = player.State.ArenaPvpParticipantData.CurrentCycle.RankingPoints;
            var attacker = random.GetItems(company.All.OrderBy(other => Math.Abs(other.Points - points)).Take(Near).ToArray(), 1)[0];
            var isWon = battles.Wins(TeamOf(attacker.State), TeamOf(player.State));
            Suffer(player, new(Guid.NewGuid().ToString(), attacker.Id, isWon, since + (attacks - attack) * pause));
        }
    }

    SimplePlayerTeam TeamOf(Gamestate state) => PvpTeams.DefenceOf(state).Describe(state, world.Config);

    /// <summary>An attack counts, whoever has led it.</summary>
    internal void Suffer(PlayerRequest player, Attack attack)
    {
        if (!PvpRecords.IsSignedUp(player) || players.Look(attack.AttackerId) is not { } attacker) return;
        records.GoOn(player); // the last cycle pays the league in which the player has left it
        var standing = player.State.ArenaPvpParticipantData.CurrentCycle;
        var change = attack.IsWon ? -Math.Min(standing.RankingPoints, Rules.Loss) : Rules.Gain;
        records.Move(player, change);
        opponents.Introduce(player, [attack.AttackerId]);
        var details = new PvpBattleDetails { BattleId = attack.BattleId, BattleTimestamp = attack.Time, DefenderTeam = TeamOf(player.State) };
        foreach (var old in player.State.PvpBattlesDefensiveHistory.Keys.SkipLast(KeptReports - 1)) player.RemoveItem(s => s.PvpBattlesDefensiveHistory, old);
        player.SetItem(s => s.PvpBattlesDefensiveHistory, attack.BattleId, new BattleReport
        {
            OpponentId = attack.AttackerId,
            OpponentInfo = opponents.Describe(attack.AttackerId, attacker.ArenaPvpParticipantData.CurrentCycle.RankingPoints, standing.RankingPoints, streak: 0)!,
            BattleType = PvpBattleType.Defense,
            ScoreChange = change,
            BattleResult = attack.IsWon ? BattleStatus.LOSS : BattleStatus.WON,
            BattleDetails = details,
            RevengeAvailable = attack.IsWon && CanBeAvenged(attack.Time, player.Now),
        });
    }

    /// <summary>It is soon too late for revenge.</summary>
    public void Forgive(PlayerRequest player)
    {
        foreach (var report in player.State.PvpBattlesDefensiveHistory.AllItemsEnumerable
            .Where(report => report.RevengeAvailable && !CanBeAvenged(report.BattleDetails.BattleTimestamp, player.Now)).ToArray())
            player.ChangeItem(s => s.PvpBattlesDefensiveHistory, report.BattleDetails.BattleId).RevengeAvailable = false;
    }

    bool CanBeAvenged(long battle, long now) => now < battle + Rules.RevengeHours * SecondsPerHour;
}
