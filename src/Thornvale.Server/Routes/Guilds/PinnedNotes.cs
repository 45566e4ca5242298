using Thornvale.Server.Guilds;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>Pins a note to the guild's channel, or takes it down. The others hear that there is something to read.</summary>
sealed class SetLeaderMessage(GuildBook guilds) : Route<GuildSetLeaderMessageMessage.Request>, ISharing
{
    const int Longest = 255;

    protected override void Handle(PlayerRequest player, GuildSetLeaderMessageMessage.Request request)
    {
        var (guild, readers) = Check(guilds, player, request.Message);
        (guild.Details.LeaderMessage, guild.Details.LeaderMessageAuthorId, guild.Details.LeaderMessageNotifications) = (request.Message, player.PlayerId, readers);
        guilds.Save(player, guild);
    }

    internal static (GuildRecord Guild, List<int> Readers) Check(GuildBook guilds, PlayerRequest player, string message)
    {
        var guild = guilds.Mine(player, GuildAction.EDIT_LEADER_MESSAGE);
        if (message.Length > Longest) throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no room for so many words.");
        return (guild, message.Length == 0 ? [] : [.. guild.People.Where(id => id != player.PlayerId)]);
    }
}

sealed class ReadLeaderMessage(GuildBook guilds) : Route<GuildLeaderMessageReadMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildLeaderMessageReadMessage.Request request)
    {
        var guild = guilds.Mine(player);
        if (guild.Details.LeaderMessageNotifications.Remove(player.PlayerId)) guilds.Save(player, guild);
    }
}

/// <summary>The same for the channel of the war.</summary>
sealed class SetWarMessage(GuildBook guilds) : Route<GuildSetWarMessageMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildSetWarMessageMessage.Request request)
    {
        var (guild, readers) = SetLeaderMessage.Check(guilds, player, request.Message);
        (guild.Details.WarMessage, guild.Details.WarMessageAuthorId, guild.Details.WarMessageNotifications) = (request.Message, player.PlayerId, readers);
        guilds.Save(player, guild);
    }
}

sealed class ReadWarMessage(GuildBook guilds) : Route<GuildWarMessageReadMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildWarMessageReadMessage.Request request)
    {
        var guild = guilds.Mine(player);
        if (guild.Details.WarMessageNotifications.Remove(player.PlayerId)) guilds.Save(player, guild);
    }
}
