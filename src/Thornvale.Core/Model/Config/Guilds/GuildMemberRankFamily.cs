using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<GuildMemberRankFamily>))]
public enum GuildMemberRankFamily
{
    SQUAD,
    GUARD,
    LEADERSHIP,
}
