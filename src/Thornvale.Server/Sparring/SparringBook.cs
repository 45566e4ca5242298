using Thornvale.Server.Chat;
using Thornvale.Server.Company;

namespace Thornvale.Server.Sparring;

/// <summary>
/// Teams that stand in the chat for anybody to fight, and how fights against them went. Both are gone after a day. Only for
/// <see cref="ISharing"/> routes.
/// </summary>
public sealed class SparringBook(SharedStore store, ChatBook chat, ComputedPlayers company, PlayerDetails details, GameClock clock, Random random)
{
    const int Day = 24 * 60 * 60;

    /// <summary>The challenger of the day is one of so many whose level is near.</summary>
    const int Neighbours = 12;

    /// <summary>Posts a copy of a team, which stays as it is whatever becomes of its heroes.</summary>
    /// <param name="show">Tells of it in a channel, whose id it returns.</param>
    public SparringTeam Post(Consequences what, int owner, Gamestate state, GameConfig config, Team team, Func<MessageContent, string> show)
    {
        foreach (var (old, _) in store.Entries<SparringTeam>().Where(entry => !IsHere(what, entry.Record.ExpirationTimestamp)))
            store.Remove<SparringTeam>(what, old);
        var copy = team.Describe(state, config);
        var posted = new SparringTeam
        {
            TeamId = Guid.NewGuid().ToString("N"), OwnerId = owner, Heroes = copy.Heroes, Dragon = copy.Dragon,
            LeaderIndex = copy.LeaderSlot, Power = copy.TeamPower, ExpirationTimestamp = what.Now + Day,
        };
        posted.Source = show(new()
        {
            SparringTeamId = posted.TeamId, SparringTeamExpirationTimestamp = posted.ExpirationTimestamp,
            Heroes = [.. team.Heroes.Select(state.HeroCollection.GetItem).OfType<Creature>().Select(PlayerDetails.Describe)],
        });
        store.Save(what, posted.TeamId, posted);
        return posted;
    }

    public SparringTeam Find(Consequences what, string teamId) => store.Find<SparringTeam>(teamId) is { } team && IsHere(what, team.ExpirationTimestamp)
        ? team : throw new RequestRefused(ServerError.NOT_FOUND, "This team has gone home.");

    /// <returns>Under which id others find it.</returns>
    public SparringResult Keep(Consequences what, string id, GetSparringResultMessage.Response fight)
    {
        foreach (var (old, _) in store.Entries<SparringResult>().Where(entry => !IsHere(what, entry.Record.ExpirationTimestamp)))
            store.Remove<SparringResult>(what, old);
        var result = new SparringResult { Fight = fight, ExpirationTimestamp = what.Now + Day };
        store.Save(what, id, result);
        return result;
    }

    public GetSparringResultMessage.Response FindResult(Consequences what, string id) =>
        store.Find<SparringResult>(id) is { } result && IsHere(what, result.ExpirationTimestamp)
            ? result.Fight : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody remembers this fight.");

    static bool IsHere(Consequences what, long until) => GameClock.IsAhead(until, what.Now, what.Now + Day);

    /// <summary>Each day a computed player posts his best team in a room for everybody, near the level of who comes there first.</summary>
    public void WelcomeChallenger(PlayerRequest player, string room)
    {
        var today = clock.DayOf(player.Now);
        if (!ChatBook.IsGlobal(room) || store.Find<LastChallenge>(room)?.Day == today) return;
        store.Save(player, room, new LastChallenge { Day = today });
        var near = company.All.OrderBy(other => Math.Abs(other.Level - player.State.Commander.HighestLevel)).Take(Neighbours).ToArray();
        if (near.Length == 0) return;
        var challenger = near[random.Next(near.Length)];
        Post(player, challenger.Id, challenger.State, player.Config, challenger.BestTeam, content =>
        {
            var author = details.Sign(challenger.Id, challenger.State);
            chat.Tell(player, room, new ChatMessage { Type = TextMessageType.SparringTeamMessage, Author = author, Content = content });
            return room;
        });
    }

    [StoredAs("LastChallenge")]
    sealed class LastChallenge
    {
        public DateOnly Day { get; set; }
    }
}

/// <summary>Whoever has posted a team with a clock ahead need not wait for that day to post the next one.</summary>
sealed class SparringRest : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (player.State.SparringData.LastSparringSetTeamTimestamp > player.Now) player.Change(s => s.SparringData).LastSparringSetTeamTimestamp = 0;
    }
}

/// <summary>A fight whose outcome was shared.</summary>
[StoredAs("SparringResult")]
public sealed class SparringResult
{
    public GetSparringResultMessage.Response Fight { get; set; } = new();
    public long ExpirationTimestamp { get; set; }
}
