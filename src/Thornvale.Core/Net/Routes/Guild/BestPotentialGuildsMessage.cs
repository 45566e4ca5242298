/*
 * Defines the guild/BestPotentialGuilds call, which adds no request fields and returns guilds,
 * each paired with a points value.
 */
namespace Thornvale.Core.Net.Routes;

public class BestPotentialGuildsMessage : ResponseOnlyMessage<BaseRequestMsg, BestPotentialGuildsMessage.Response>
{
    public override string Name => "guild/BestPotentialGuilds";

    public class Response
    {
        public List<PotentialGuild> PotentialGuilds { get; set; } = [];
    }

    public class PotentialGuild
    {
        public float Points { get; set; }
        /// <summary>
        /// Null until set, so check it before use.
        /// </summary>
        public Guild? Guild { get; set; }
    }
}
