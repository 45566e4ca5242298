namespace Thornvale.Core.Model.Config;

/// <summary>The limits of guild wars. Times are in seconds.</summary>
public class GuildWarConfig : ConfigTables
{
    public int BattleMaxDuration { get; set; }

    /// <summary>How long before the end of the war no battle may start any more.</summary>
    public int BattleDurationGracePeriod { get; set; }
    public int MaxTrapsCount { get; set; }
    public int MaxTrapsPerType { get; set; }

    /// <summary>The squads of one member.</summary>
    public int MaxPlayerSquads { get; set; }
    public int MaxHeroesInTeam { get; set; }
    public int MaxTotalSiegeBoosters { get; set; }
    public int MaxSiegeBoostersPerType { get; set; }
    public int MinMembersToSignUpForWar { get; set; }

    /// <summary>How many different heroes a member may attack with in one war.</summary>
    public int MaxUniqueAttackingHeroes { get; set; }
    public string CastleTeamBackground { get; set; } = "";
    public int TopGuildsDisplayCount { get; set; }
    public int LeagueGuildsDisplayCount { get; set; }

    /// <summary>How many aims the guild may have on the map.</summary>
    public int AimLimit { get; set; }
    public List<ExhaustInfo> Exhaust { get; set; } = [];

    /// <summary>The enemies' health is saved every so many turns.</summary>
    public int AutoSaveStepCount { get; set; }

    /// <summary>The rule for a squad that was attacked so often; empty while it is fresh.</summary>
    public string GetExhaust(int useCount) => Exhaust.FindLast(step => step.UseCount <= useCount)?.BattleSpecialRule ?? "";
}

public class ExhaustInfo
{
    public int UseCount { get; set; }
    public string BattleSpecialRule { get; set; } = "";
}
