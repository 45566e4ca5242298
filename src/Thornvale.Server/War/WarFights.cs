using Thornvale.Core.Rules.GuildWar;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Who may attack whom in a war, with which teams they fight, and what comes of it: the same for people and computed members.</summary>
public sealed class WarFights(GameWorld world, WarSquads squads, WarNews news)
{
    const string Victory = "victory", Capture = "field_capture", Defence = "defence";
    const int CoinsPerPoints = 100;

    Economy.WarRules Rules => world.Economy.War;
    GameConfig Config => world.Config;

    public bool CanReach(WarRecord war, WarSide side, string fieldId, long now) =>
        war.Fields.GetItem(fieldId) is { } field && field.GuildCurrentOwner != side.GuildId && now >= field.GracePeriodTimestamp &&
        new WarPaths(war.Fields, war.Connections, side.GuildId, now).PathExists(fieldId, hasBase: false);

    /// <summary>The squad stands in the way, and nobody else fights it or is about to.</summary>
    public bool CanAttack(WarRecord war, WarSide side, string squadId, int attacker, long now) =>
        war.Squads.GetItem(squadId) is { IsDefeated: false, UniqueFieldId.Length: > 0 } squad && CanReach(war, side, squad.UniqueFieldId, now) &&
        (!war.Attacks.TryGetValue(squadId, out var attack) || attack.Attacker == attacker);

    public InteractiveFieldConfig FieldOf(WarRecord war, string fieldId) => Config.GuildWarInteractiveFieldsConfig[war.Fields.GetItem(fieldId)!.InteractiveFieldId];

    /// <summary>A free squad defends a field that its guild holds.</summary>
    public void Place(WarRecord war, WarSide side, string squadId, string fieldId)
    {
        WarBook.Require(CanPlace(war, side, squadId, fieldId, CreatureRarity.LEGENDARY), "This squad can't go there.");
        war.Squads.GetItem(squadId)!.UniqueFieldId = fieldId;
    }

    /// <summary>Puts free squads on all fields that the guild holds.</summary>
    public void Fill(WarRecord war, WarSide side)
    {
        foreach (var field in war.Fields.Keys.Where(field => war.Fields.GetItem(field)!.GuildCurrentOwner == side.GuildId).OrderBy(field => FieldOf(war, field).MaxRarity))
            Fill(war, side, field, CreatureRarity.LEGENDARY);
    }

    /// <returns>Who has come.</returns>
    public List<string> Fill(WarRecord war, WarSide side, string fieldId, CreatureRarity rarity)
    {
        var placed = new List<string>();
        foreach (var squad in side.Squads.OrderByDescending(squad => squads.RarityOf(squad.Value)).ThenByDescending(squad => squad.Value.Power).Select(squad => squad.Key))
        {
            if (!CanPlace(war, side, squad, fieldId, rarity)) continue;
            war.Squads.GetItem(squad)!.UniqueFieldId = fieldId;
            placed.Add(squad);
        }
        return placed;
    }

    bool CanPlace(WarRecord war, WarSide side, string squadId, string fieldId, CreatureRarity rarity) =>
        war.Fields.GetItem(fieldId)?.GuildCurrentOwner == side.GuildId && side.Squads.GetValueOrDefault(squadId) is { } team
            && war.Squads.GetItem(squadId) is { UniqueFieldId: "", IsLocked: false }
            && squads.RarityOf(team) <= rarity && squads.RarityOf(team) <= FieldOf(war, fieldId).MaxRarity
            && war.Squads.AllItems.Count(squad => squad.UniqueFieldId == fieldId) < FieldOf(war, fieldId).Limit;

    public BattlefieldTeamData Attackers(TeamData team) =>
        WarLine.Create(team.Heroes.ConvertAll(hero => hero?.ToCreature(Config.CreaturesConfig)), team.LeaderIndex, team.Dragon, team.Power);

    /// <summary>As the attacks before have left them. Enemies have negative ids, by which the engine tells the sides apart.</summary>
    public BattlefieldTeamData Defenders(WarRecord war, string squadId)
    {
        var (team, health) = (war.OwnerOf(squadId).Squads[squadId], war.Squads.GetItem(squadId)!.HeroesHealth);
        return WarLine.Create(team.Heroes.ConvertAll(hero =>
        {
            if (hero == null || Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) == null) return null; // the world may have lost him since the war began
            var creature = hero.ToCreature(Config.CreaturesConfig);
            (creature.StartHealth, creature.Id) = (health.GetValueOrDefault(hero.Id, creature.Health), -hero.Id);
            return creature.StartHealth > 0 ? creature : null;
        }), team.LeaderIndex, team.Dragon, team.Power);
    }

    /// <summary>The trap under the squad, and how tired it is.</summary>
    public BattleSpecialRule[] RulesFor(WarRecord war, string squadId)
    {
        var squad = war.Squads.GetItem(squadId)!;
        string[] abilities = [WarTraps.AbilityOf(squad.TrapId, Config), Config.GuildWarConfig.GetExhaust(squad.UseCount)];
        return [.. abilities.Where(ability => ability.Length > 0)
            .Select(ability => new BattleSpecialRule { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = ability })];
    }

    /// <summary>The squad waits for him a little while, also when he has kept another one before.</summary>
    public void Reserve(WarRecord war, string squadId, int attacker, long now)
    {
        if (war.Attacks.GetValueOrDefault(squadId) is { BattleId.Length: > 0 }) return;
        foreach (var (other, _) in war.Attacks.Where(attack => attack.Value.Attacker == attacker && attack.Value.BattleId.Length == 0).ToArray()) WarCompany.Release(war, other);
        war.Attacks[squadId] = new() { Attacker = attacker, Until = now + Rules.Reservation };
        var squad = war.Squads.GetItem(squadId)!;
        (squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (true, attacker);
    }

    public void Begin(WarRecord war, string squadId, int attacker, string battleId, long now)
    {
        war.Attacks[squadId] = new() { Attacker = attacker, BattleId = battleId, Until = now + Config.GuildWarConfig.BattleMaxDuration, Health = HealthLeft(war, squadId) };
        var squad = war.Squads.GetItem(squadId)!;
        (squad.InBattle, squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (true, false, attacker);
    }

    /// <summary>A battle has ended.</summary>
    /// <param name="health">What the defenders have left, by hero.</param>
    public WarFightEnd End(Consequences what, WarRecord war, string squadId, int attacker, bool isWon, Dictionary<int, int> health)
    {
        var before = war.Attacks.Remove(squadId, out var attack) && attack.Health > 0 ? attack.Health : HealthLeft(war, squadId);
        var (squad, defender) = (war.Squads.GetItem(squadId)!, war.OwnerOf(squadId));
        var (side, team) = (war.Against(defender), defender.Squads[squadId]);
        Hurt(war, squadId, health);
        var harm = Math.Clamp(1 - HealthLeft(war, squadId) / Math.Max(1.0, before), 0, 1);
        (squad.InBattle, squad.IsEnemyTeamPreparing, squad.OffenderUserId) = (false, false, 0);
        squad.UseCount++;
        (squad.WonFights, squad.LostFights, squad.WinStreak) = isWon ? (squad.WonFights, squad.LostFights + 1, 0) : (squad.WonFights + 1, squad.LostFights, squad.WinStreak + 1);
        squad.IsDefeated = isWon;

        var (end, points) = (new WarFightEnd { IsWon = isWon }, Config.GuildWarPointsConfig.IndividualChestPoints);
        var (chest, own) = (points.Offense, UserOf(war, side, attacker));
        end.ChestPoints = Earn(what, war, attacker, own, () =>
        {
            own.UncappedOffensePoints += isWon ? chest.Win : (int)Math.Ceiling(chest.Loss * harm);
            own.OffensePoints = Math.Min(chest.Limit, own.UncappedOffensePoints);
        });
        var (guard, held) = (points.Defense, UserOf(war, defender, team.OwnerId));
        Earn(what, war, team.OwnerId, held, () =>
        {
            held.UncappedDefensePoints += isWon ? guard.Loss : guard.Win;
            held.DefensePoints = Math.Min(guard.Limit, held.UncappedDefensePoints);
        });

        if (!isWon)
        {
            war.PointsOf(defender).GuildPoints += Rules.Defence;
            end.DefencePoints[Defence] = Rules.Defence;
            news.Fought(what, war, defender, team.OwnerId, attacker, squad.UniqueFieldId, isAttack: false, Rules.Defence);
            return end;
        }
        war.PointsOf(side).GuildPoints += squad.PointsForVictory;
        end.Points[Victory] = squad.PointsForVictory;
        news.Fought(what, war, side, attacker, team.OwnerId, squad.UniqueFieldId, isAttack: true, squad.PointsForVictory);
        if (!war.Standing(squad.UniqueFieldId).Any()) end.Points[Capture] = Take(what, war, side, squad.UniqueFieldId);
        return end;
    }

    /// <summary>Whoever has fallen stays out, also when the attack is lost.</summary>
    public void Hurt(WarRecord war, string squadId, Dictionary<int, int> health)
    {
        var (squad, team) = (war.Squads.GetItem(squadId)!, war.OwnerOf(squadId).Squads[squadId]);
        squad.HeroesHealth = team.Heroes.OfType<GuildWarHero>().ToDictionary(hero => hero.Id, hero =>
        {
            var (full, before) = (hero.CreatureData!.Health, squad.HeroesHealth.GetValueOrDefault(hero.Id, hero.CreatureData.Health));
            return before == 0 ? 0 : Math.Clamp(health.GetValueOrDefault(hero.Id, before), 0, full);
        });
    }

    static int HealthLeft(WarRecord war, string squadId)
    {
        var health = war.Squads.GetItem(squadId)!.HeroesHealth;
        return war.OwnerOf(squadId).Squads[squadId].Heroes.OfType<GuildWarHero>().Sum(hero => health.GetValueOrDefault(hero.Id, hero.CreatureData!.Health));
    }

    /// <summary>A field without defenders changes hands. Its squads go home, where they recover.</summary>
    /// <returns>The points that it brings.</returns>
    public int Take(Consequences what, WarRecord war, WarSide side, string fieldId)
    {
        var field = war.Fields.GetItem(fieldId)!;
        foreach (var squad in war.Squads.AllItems.Where(squad => squad.UniqueFieldId == fieldId)) (squad.UniqueFieldId, squad.IsDefeated, squad.HeroesHealth) = ("", false, []);
        var points = FieldOf(war, fieldId).GetPointsForCapture(field, side.GuildId);
        (field.WasCaptured, field.GuildCurrentOwner, field.GracePeriodTimestamp) =
            (field.WasCaptured || field.GuildBaseOwner != side.GuildId, side.GuildId, what.Now + Rules.FieldGrace);
        (field.HasAim, field.AimType) = (false, FieldAimType.NONE);
        war.PointsOf(side).GuildPoints += points;
        news.Taken(what, war, side, fieldId, points);
        return points;
    }

    /// <summary>Coins for the guild bring points, too.</summary>
    public void Thank(Consequences what, WarRecord war, GuildRecord guild, int member)
    {
        if (war.SideOf(guild.Id) is not { } side || !side.Has(member)) return;
        var (points, rules) = (UserOf(war, side, member), Config.GuildWarPointsConfig.IndividualChestPoints.BankDonation);
        var given = guild.Details.DonationHistory.Where(gift => gift.MemberId == member && gift.Timestamp > guild.War.LastWarEnded).Sum(gift => gift.Donation);
        Earn(what, war, member, points, () => points.BankDonationPoints = Math.Min(rules.Limit, given / CoinsPerPoints * rules.PointsPerHundredCoins));
    }

    static WarState.UserPointsType UserOf(WarRecord war, WarSide side, int user)
    {
        var users = war.PointsOf(side).UsersPoints;
        if (!users.TryGetValue(user, out var points)) users[user] = points = new();
        return points;
    }

    /// <summary>A person's own points fill his chest at once.</summary>
    /// <returns>What he has gained.</returns>
    public int Earn(Consequences what, WarRecord war, int user, WarState.UserPointsType points, Action earn)
    {
        var limit = Config.GuildWarPointsConfig.IndividualChestPoints.TotalLimit;
        var before = Math.Min(limit, points.GetTotalPointsForChest());
        earn();
        var gained = Math.Min(limit, points.GetTotalPointsForChest()) - before;
        if (gained <= 0 || ComputedPlayers.Has(user)) return gained;
        var earned = new WarPointsEarned(war.Id, gained, new()
        {
            OffensePoints = points.OffensePoints, DefensePoints = points.DefensePoints, WarVictoryPoints = points.WarVictoryPoints, BankDonationPoints = points.BankDonationPoints,
        });
        if (what is PlayerRequest player && player.PlayerId == user) WarPointsArrive.Give(player, earned);
        else what.Do(user, earned);
        return gained;
    }
}

/// <summary>What a battle has brought: by its reason, and for the attacker's own chest.</summary>
public sealed class WarFightEnd
{
    public bool IsWon { get; init; }
    public Dictionary<string, int> Points { get; } = [];
    public Dictionary<string, int> DefencePoints { get; } = [];
    public int ChestPoints { get; set; }
}
