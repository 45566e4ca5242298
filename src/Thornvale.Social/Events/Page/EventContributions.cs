using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Social.Events;

/// <summary>What each member of the player's guild has done for an event.</summary>
public sealed class EventContributions(Gamestate gamestate, GuildDetails guild, GuildsService guilds, UserDetailsService players, LocalizationManager texts)
{
    /// <summary>Those who have done most come first.</summary>
    public IReadOnlyList<EventPlayer> Of(string eventId) =>
        [.. guilds.GetGuildMembersContribution(eventId).OrderByDescending(done => done.Value).ThenByDescending(done => done.Key)
            .Select((done, place) => Describe(done.Key, done.Value, place + 1))];

    EventPlayer Describe(int id, int points, int place)
    {
        if (id == gamestate.HeroId) return new(id, place, gamestate.Commander.Nick, gamestate.Commander.TeamPower, points) { IsMe = true };
        if (!guild.MembersIds.Contains(id)) return new(id, place, texts.GetText("events.contribution.player_left_name"), 0, points);
        var member = players.GetUserDetails(id, UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes);
        return new(id, place, member.BaseInfo?.Username ?? "", Math.Max(0, member.Top5Heroes?.Power ?? 0), points);
    }
}
