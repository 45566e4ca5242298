namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    TeamDataCollection StoredTeams => Details.TeamsCollection;
    TeamStateCollection LiveTeams => state.WarState.TeamStateCollection;

    /// <summary>A squad of either guild; null for one that is not known.</summary>
    public TeamData? GetTeamData(string teamId) =>
        teamId.Length == 0 ? null
        : _ourGuildInfo?.Teams?.GetValueOrDefault(teamId) ?? _opponentGuildInfo?.Teams?.GetValueOrDefault(teamId) ?? StoredTeams.GetItem(teamId);

    /// <summary>How it stands in the war; null outside of it.</summary>
    public TeamState? GetTeamState(string teamId) => LiveTeams.GetItem(teamId);

    public TeamBattleData GetTeamBattleData(string teamId) => (GetTeamState(teamId), GetTeamData(teamId)) switch
    {
        ({ } live, _) => new(live.WinStreak, live.LostFights, live.WonFights),
        (_, { } team) => new(0, team.LostFights, team.WonFights),
        _ => default,
    };

    public Dictionary<string, TeamData> GetTeamsForUser(int userId)
    {
        foreach (var teams in new[] { _ourGuildInfo?.Teams, _opponentGuildInfo?.Teams })
            if (teams?.Where(team => team.Value.OwnerId == userId).ToDictionary() is { Count: > 0 } own) return own;
        return StoredTeams.Keys.Select(id => (Id: id, Team: StoredTeams.GetItem(id))).Where(team => team.Team?.OwnerId == userId)
            .ToDictionary(team => team.Id, team => team.Team!);
    }

    public List<string> GetTeamIdsForUser(int userId) => [.. GetTeamsForUser(userId).Keys];

    public List<string> GetTeamIdsForGuild(GuildSource source) => source == GuildSource.OPPONENT
        ? [.. _opponentGuildInfo?.Teams?.Keys ?? Enumerable.Empty<string>()]
        : [.. _ourGuildInfo?.Teams?.Keys ?? StoredTeams.Keys.AsEnumerable()];

    /// <summary>None for a field that the war does not have yet.</summary>
    public List<string> GetTeamIdsForField(FieldIdType id)
    {
        if (CurrentPhase != WarPhase.WAR) return [.. StoredTeams.Keys.Where(team => StoredTeams.GetItem(team)?.FieldId == id.InteractiveId)];
        return GetUniqueFieldIdType(id) is { Length: > 0 } field ? [.. LiveTeams.Keys.Where(team => GetTeamState(team)?.UniqueFieldId == field)] : [];
    }

    /// <summary>That of its rarest hero.</summary>
    public CreatureRarity GetTeamRarity(TeamData team) =>
        team.Heroes.OfType<GuildWarHero>().Select(hero => config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId)?.Rarity ?? 0).DefaultIfEmpty().Max();

    public int GetTeamsCount() => CurrentPhase == WarPhase.WAR ? _ourGuildInfo?.Teams?.Count ?? 0 : StoredTeams.Keys.Length;

    /// <summary>Those that stand on a field.</summary>
    public int GetSetTeamsCount() => CurrentPhase == WarPhase.WAR
        ? LiveTeams.Keys.Count(id => _ourGuildInfo?.Teams?.ContainsKey(id) == true && GetTeamState(id)?.UniqueFieldId.Length > 0)
        : StoredTeams.AllItemsEnumerable.Count(team => team.FieldId.Length > 0);

    public bool CanAttackTeam(string teamId) => IsParticipating() && _ourGuildInfo?.Teams?.ContainsKey(teamId) == false;

    /// <summary>How many heroes he may still attack with for the first time.</summary>
    public int GetAvailableHeroesCount(int userId) => GetMaxUniqueHeroesAmount() - GetHeroesUsedForAttackCount(userId);
    public int GetAvailableHeroesCount() => GetAvailableHeroesCount(CurrentUserId);

    /// <summary>Each hero attacks once in a war, and not more than so many of a player's.</summary>
    public CapturingFeature GetAttackLock(Creature hero) => GetHeroesUsedForAttack().Contains(hero.Id) ? CapturingFeature.GUILD_WAR_ATTACK
        : GetAvailableHeroesCount() <= 0 ? CapturingFeature.GUILD_WAR_ATTACK_LIMIT : CapturingFeature.NONE;

    /// <summary>The player could attack now.</summary>
    public bool HasFreshHeroes() => _hasWarData && IsParticipating() && CanStartBattle(clock.CurrentServerTime)
        && gamestate.HeroCollection.AllItemsEnumerable.Any(hero => GetAttackLock(hero) == CapturingFeature.NONE);

    /// <summary>The player's heroes who have attacked in this war.</summary>
    public IReadOnlyList<int> GetHeroesUsedForAttack() => state.HeroesUsed.GetValueOrDefault(CurrentUserId)?.Used ?? [];
    public int GetHeroesUsedForAttackCount(int userId) => state.HeroesUsed.GetValueOrDefault(userId)?.Used.Length ?? 0;
}
