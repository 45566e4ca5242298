namespace Thornvale.Server.Guilds;

/// <summary>The player's own state says to which guild he belongs, as the guild does.</summary>
public sealed class Belonging(GuildMembers members, GameClock clock) : Renewal
{
    public const string Member = "Member", Pending = "Pending", Rejected = "Rejected";

    public override void Renew(PlayerRequest player)
    {
        if (members.GuildOf(player.PlayerId) is var guild && guild != player.State.ClanId) Set(player, guild);
        // Whoever was refused may ask again the next day.
        foreach (var (other, answer) in player.State.GuildMembershipStatus.Statuses.ToArray())
            if (answer.Status == Rejected && !clock.IsAhead(clock.Day(answer.JoinRequestTimestamp).End)) Note(player, other, status: null);
    }

    /// <param name="guild">Empty when he has none from now on.</param>
    public static void Set(PlayerRequest player, string guild)
    {
        player.Change(nameof(Gamestate.ClanId));
        player.State.ClanId = player.Change(s => s.Commander).ClanId = guild;
        player.Change(s => s.GuildMembershipStatus).Statuses = guild == "" ? [] : new() { [guild] = new() { Status = Member, JoinRequestTimestamp = player.Now } };
        // of another one
        player.Withdraw<InGameNotificationDetails>(news =>
            news.Type is NotificationType.JOINED_A_GUILD or NotificationType.NEW_TITAN or NotificationType.NEW_GUILD_JOIN_REQUEST);
    }

    /// <summary>What became of his request to join.</summary>
    public static void Note(PlayerRequest player, string guild, string? status)
    {
        var statuses = player.Change(s => s.GuildMembershipStatus).Statuses;
        if (status == null) statuses.Remove(guild);
        else statuses[guild] = new() { Status = status, JoinRequestTimestamp = player.Now };
    }
}
