using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>A row of the own guild's list.</summary>
/// <param name="CheckIns">The shields that he has hung up today.</param>
public sealed record GuildMember(MemberData Data, int CheckIns, bool IsOwn, bool IsOnline, bool CanEditRank, bool CanKick);
