using Newtonsoft.Json.Converters;

namespace Thornvale.Core.Net.Routes;

/// <summary>What the server tells about another player. It sends only the sections that were asked for.</summary>
public class UserDetails
{
    [JsonConverter(typeof(StringEnumConverter))]
    public enum Sections { BaseInfo, Top5Heroes }

    public UserDetailsBaseInfo? BaseInfo { get; set; }
    public UserDetailsTop5Heroes? Top5Heroes { get; set; }

    /// <summary>The version of these details, which a later subscription sends back.</summary>
    public int BroadcastCounter { get; set; }
}

public class UserDetailsTop5Heroes
{
    public int UserId { get; set; }
    public int Power { get; set; }
    public SimpleHero[] Heroes { get; set; } = [];
}
