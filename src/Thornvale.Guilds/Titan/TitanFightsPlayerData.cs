using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>What somebody has done to the titan.</summary>
/// <param name="Member">Nothing for somebody who has left the guild since.</param>
public sealed record TitanFightsPlayerData(int UserId, MemberData? Member, long TotalDamage, int Repetitions);
