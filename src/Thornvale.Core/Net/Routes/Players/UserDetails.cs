/*
 * Models other players' details and the calls that deliver them. A subscription names the wanted
 * sections per user, and its reply and the later broadcast share UserDetailsAPIResponse.
 * UpdateFrom merges such partial details into an existing object, for which Empty can supply a
 * starting point.
 */
using Newtonsoft.Json.Converters;

namespace Thornvale.Core.Net.Routes;

/// <summary>What the server tells about another player. It sends only the sections that were asked for.</summary>
public class UserDetails
{
    /// <summary>
    /// Writes the sections to JSON by name instead of number, so renaming a member changes the
    /// payload.
    /// </summary>
    [JsonConverter(typeof(StringEnumConverter))]
    public enum Sections { BaseInfo, Top5Heroes }

    public UserDetailsBaseInfo? BaseInfo { get; set; }
    public UserDetailsTop5Heroes? Top5Heroes { get; set; }

    /// <summary>The version of these details, which a later subscription sends back.</summary>
    public int BroadcastCounter { get; set; }

    /// <summary>For a player of whom nothing is known.</summary>
    public static UserDetails Empty(int userId) => new()
    {
        BaseInfo = new()
        {
            UserId = userId,
            Avatar = new() { AvatarName = "profile_avatar_green_background", Type = ProfileAvatarType.SPECIAL },
            Level = -1,
            Prestige = -1,
            CurrentLeagueId = "default_frame",
        },
        Top5Heroes = new() { UserId = userId, Power = -1 },
    };

    /// <summary>Takes over the sections that have come.</summary>
    public IEnumerable<Sections> UpdateFrom(UserDetails updated)
    {
        // This is an iterator, so nothing is merged until the caller enumerates the result. A null
        // section means it was not sent, and the old one stays.
        BaseInfo = updated.BaseInfo ?? BaseInfo;
        Top5Heroes = updated.Top5Heroes ?? Top5Heroes;
        // Taken over even when both sections are null, so the counter can advance without a
        // section being reported.
        BroadcastCounter = updated.BroadcastCounter;
        if (updated.BaseInfo != null) yield return Sections.BaseInfo;
        // If only Top5Heroes came, BaseInfo is kept and this is the single section yielded.
        if (updated.Top5Heroes != null) yield return Sections.Top5Heroes;
    }
}

public class UserDetailsTop5Heroes
{
    public int UserId { get; set; }
    public int Power { get; set; }
    public SimpleHero[] Heroes { get; set; } = [];
}

public class UserDetailsBroadcast : ResponseOnlyBroadcast<UserDetailsAPIResponse>
{
    public override string Name => "userDetailsBroadcast/Broadcast";
}

public class UserDetailsSubscribe : ResponseOnlyMessage<UserDetailsSubscribe.Request, UserDetailsAPIResponse>
{
    public override string Name => "userDetailsBroadcast/Subscribe";

    public class Request : BaseRequestMsg
    {
        public Dictionary<int, List<UserDetails.Sections>> SubscribeForUsersDetails { get; set; } = [];
        public Dictionary<int, int> UsersBroadcastCounter { get; set; } = [];
    }
}

public class UserDetailsAPIResponse
{
    public Dictionary<int, UserDetails> UserDetailsMap { get; set; } = [];
}
