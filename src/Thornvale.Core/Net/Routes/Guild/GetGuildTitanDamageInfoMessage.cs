/*
 * Defines the guild/GetTitanDamageInfo call, which reports damage and the tier reached, once for
 * the player and once for the guild.
 */
namespace Thornvale.Core.Net.Routes;

public class GetGuildTitanDamageInfoMessage : ResponseOnlyMessage<BaseRequestMsg, GetGuildTitanDamageInfoResponse>
{
    public override string Name => "guild/GetTitanDamageInfo";
}

public class GetGuildTitanDamageInfoResponse
{
    public int PlayerDamage { get; set; }
    public int PlayerDamageTier { get; set; }
    public int GuildDamage { get; set; }
    public int GuildDamageTier { get; set; }
}
