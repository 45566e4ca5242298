using Thornvale.Server.Chat;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>The end of a war: everybody hears who has won, and what stays of it is remembered.</summary>
public sealed class WarEnds(WarStore wars, SharedStore store, WarFights fights, WarJudge judge, WarRanking ranking, WarNews news, ChatBook chat)
{
    const int KeptWars = 10;

    public void End(Consequences what, WarRecord war)
    {
        foreach (var (squad, attack) in war.Attacks.ToArray())
            if (attack.BattleId.Length > 0) fights.Lose(what, war, squad);
        foreach (var side in war.Sides) side.Outcome = judge.Judge(what, war, side);
        news.Ended(what, war);
        foreach (var guild in wars.GuildsOf(war)) Remember(what, war, guild, war.SideOf(guild.Id)!);
        // Also to those whose guild is gone: they have fought for a chest.
        foreach (var person in war.Sides.SelectMany(PeopleOf)) what.Do(person, new WarOver(war.Id, what.Now));
        foreach (var side in war.Sides) side.Squads = [];
        (war.Attacks, war.Plans) = ([], []);
    }

    static IEnumerable<int> PeopleOf(WarSide side) => side.Players.Select(player => player.UserId).Where(player => !ComputedPlayers.Has(player));

    void Remember(Consequences what, WarRecord war, GuildRecord guild, WarSide side)
    {
        guild.War.Score = ranking.ScoreOf(guild) + side.Outcome!.ScoreChange; // people may have come during the war to a computed one
        guild.War.WarsToday++;
        guild.War.LastWarEnded = what.Now;
        guild.War.Choices = [];
        guild.War.Wars.Add(war.Id);
        while (guild.War.Wars.Count > KeptWars) ForgetOldest(what, guild);
        CleanUp(war, guild);
    }

    /// <summary>Older ones whose guilds are gone go with it, as nobody else would forget them.</summary>
    void ForgetOldest(Consequences what, GuildRecord guild)
    {
        var oldest = guild.War.Wars[0];
        guild.War.Wars.RemoveAt(0);
        chat.Close(what, WarTalk.ForGuild(oldest, guild.Id));
        var end = wars.Find(oldest)?.PhaseEnd;
        var known = store.All<GuildRecord>().SelectMany(other => other.War.Wars).ToHashSet(); // the opponent may remember it still
        foreach (var old in wars.All.Where(war => !war.GoesOn && war.PhaseEnd <= end && !known.Contains(war.Id)))
        {
            foreach (var side in old.Sides)
            {
                // Whoever has missed later ones, or has left, would still look for it.
                foreach (var person in PeopleOf(side)) what.Do(person, new WarForgotten(old.Id, side.Outcome?.ClosedFor(person)));
                chat.Close(what, WarTalk.ForGuild(old.Id, side.GuildId));
            }
            wars.Remove(what, old.Id);
            chat.Close(what, WarTalk.ForAll(old.Id));
        }
    }

    /// <summary>Traps and machines are used up, and squads come home.</summary>
    static void CleanUp(WarRecord war, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        (castle.SiegeBoosters, castle.TrapsCollection.Keys) = ([], []);
        var isPlacedAnew = guild.IsLedByCompany; // and a computed leader would let nobody else change squads that stay
        if (isPlacedAnew) guild.War.Places = [];
        foreach (var id in castle.TeamsCollection.Keys)
        {
            var squad = castle.TeamsCollection.GetItem(id)!;
            squad.TrapId = "";
            if (isPlacedAnew) (squad.FieldId, squad.IsLocked) = ("", false);
            if (war.Squads.GetItem(id) is { } fought) (squad.WonFights, squad.LostFights) = (fought.WonFights, fought.LostFights);
        }
    }
}

/// <summary>A war in which the player has taken part.</summary>
[StoredAs("WarOver")]
sealed record WarOver(string WarId, long Time);

/// <summary>It waits for him in his history, with a chest.</summary>
sealed class WarIsOver : Deed<WarOver>
{
    const int KeptWars = 10;

    protected override void Reach(PlayerRequest receiver, WarOver what)
    {
        var wars = receiver.Change(s => s.Wars);
        wars.WarsHistory = [.. wars.WarsHistory.TakeLast(KeptWars - 1), new() { LocationId = what.WarId, EndTimestamp = what.Time }];
        wars.RewardsStatus = wars.WarsHistory.ToDictionary(war => war.LocationId, war => wars.RewardsStatus.GetValueOrDefault(war.LocationId));
        receiver.Change(s => s.Teams).UseTeam(nameof(BattleType.GUILD_WAR), 0); // the next war begins with his first team again
        receiver.Withdraw<GuildWarFinishedDetails>(_ => true); // only the newest result is shown, the others are in his history
        receiver.Notify(new GuildWarFinishedDetails { Type = NotificationType.GUILD_WAR_FINISHED, WarLocationId = what.WarId });
        receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
    }
}

/// <summary>Nobody remembers one of the player's wars any more.</summary>
/// <param name="Chest">Null when he has opened his.</param>
[StoredAs("WarForgotten")]
sealed record WarForgotten(string WarId, WarChest? Chest);

/// <summary>What was in a chest that he has never opened waits in his inbox.</summary>
sealed class WarIsForgotten(WarPrizes chests) : Deed<WarForgotten>
{
    protected override void Reach(PlayerRequest receiver, WarForgotten what)
    {
        if (what.Chest is var (isWon, isTreasure, league))
            foreach (var prize in chests.GuildChest(receiver, isWon, isTreasure, league)) Prizes.Send(receiver, prize, WaitingRewardType.GUILD_WAR);
        if (!receiver.State.Wars.WarsHistory.Exists(war => war.LocationId == what.WarId)) return;
        var wars = receiver.Change(s => s.Wars);
        wars.WarsHistory = [.. wars.WarsHistory.Where(war => war.LocationId != what.WarId)];
        wars.RewardsStatus = wars.RewardsStatus.Where(war => war.Key != what.WarId).ToDictionary();
        receiver.Withdraw<GuildWarFinishedDetails>(result => result.WarLocationId == what.WarId);
        receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
    }
}
