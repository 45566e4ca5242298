using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.Routes.Players;

/// <summary>What players see of each other.</summary>
sealed class UserDetailsSubscription(PlayerStore players, Connections connections) : Route<UserDetailsSubscribe.Request, UserDetailsAPIResponse>
{
    const int MostPlayers = 100, MostHeroes = 5;
    const string League = "default_frame";

    public override string Name => "userDetailsBroadcast/Subscribe";

    protected override UserDetailsAPIResponse Handle(PlayerRequest player, UserDetailsSubscribe.Request request)
    {
        if (request.SubscribeForUsersDetails.Count > MostPlayers) throw new RequestRefused(ServerError.LIMIT_REACHED, "Nobody knows so many people.");
        var details = new UserDetailsAPIResponse();
        foreach (var (id, sections) in request.SubscribeForUsersDetails)
            if ((id == player.PlayerId ? player.State : players.Look(id)) is { } state) details.UserDetailsMap[id] = Describe(id, state, sections);
        return details;
    }

    UserDetails Describe(int id, Gamestate state, List<UserDetails.Sections> sections)
    {
        var details = new UserDetails();
        if (sections.Contains(UserDetails.Sections.BaseInfo))
        {
            details.BaseInfo = state.Commander.ToUserDetailsBaseInfo(state.SpecialItems, League);
            (details.BaseInfo.UserId, details.BaseInfo.IsOnline) = (id, connections.IsOnline(id));
        }
        if (sections.Contains(UserDetails.Sections.Top5Heroes))
        {
            var heroes = state.HeroCollection.AllItems.OrderByDescending(hero => hero.Power).Take(MostHeroes).ToArray();
            details.Top5Heroes = new() { UserId = id, Power = heroes.Sum(hero => hero.Power), Heroes = [.. heroes.Select(Describe)] };
        }
        return details;
    }

    static SimpleHero Describe(Creature hero) => new()
    {
        Id = hero.Id,
        CreatureConfigId = hero.CreatureConfigId,
        Level = hero.Level,
        Ascension = hero.Ascension,
        Awakening = hero.Awakening,
        Relic = hero.Relic,
        BloodStars = hero.BloodStars,
    };
}
