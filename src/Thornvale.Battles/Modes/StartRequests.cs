namespace Thornvale.Battles.Modes;

/// <summary>Tells the server who fights.</summary>
static class StartRequests
{
    public static StartBattleMessage.Request With(this StartBattleMessage.Request request, Team team)
    {
        (request.Heroes, request.LeaderId, request.DragonId) = ([.. team.GetNonEmptyHeroesIds()], team.GetLeaderHero(), team.DragonId);
        (request.BoosterIds, request.LastUsedTeamId) = (BoostersOf(team), team.IndexPerType);
        return request;
    }

    public static T With<T>(this T request, BattleKey battle, Team team) where T : StartCompetitionBattleMessage.Request
    {
        (request.BattleConfigId, request.Difficulty) = (battle.Id, battle.Difficulty);
        (request.Heroes, request.LeaderSlot, request.DragonId) = ([.. team.GetNonEmptyHeroesIds()], team.GetLeaderHero(), team.DragonId);
        request.BoostersIds = BoostersOf(team);
        return request;
    }

    static List<string> BoostersOf(Team team) => [.. team.Boosters.Where(booster => !string.IsNullOrEmpty(booster))];
}
