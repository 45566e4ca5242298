namespace Thornvale.Guilds.War;

/// <summary>Somebody in a list of a war, be it the present one or a past one.</summary>
/// <param name="Rank">Nothing for somebody who has left the guild.</param>
public sealed record WarMemberItem(ProfileInfo Profile, long Power, GuildMemberRank? Rank, Gender Gender, int SquadsCount, bool IsSignedForWar)
{
    public int UserId => Profile.UserId;
    public bool IsCurrentUser { get; init; }
    public bool IsOnline { get; init; }
    /// <summary>How many heroes he can still send, or could at the end of a past war.</summary>
    public int AttacksLeft { get; init; }
    /// <summary>How he has fared; nothing while there is no war.</summary>
    public WarMemberStats? Stats { get; init; }
    /// <summary>Towards his own chest; nothing while he has no part in a war.</summary>
    public int? ChestPoints { get; init; }
    /// <summary>The player may send him to war or let him rest.</summary>
    public bool CanEditParticipation { get; init; }
}

/// <param name="HeroesLabel">What the heroes are: those who can still attack, or those who have.</param>
public sealed record WarMemberStats(string HeroesLabel, int Heroes, int MaxHeroes, int AttackPoints, int DefencePoints);
