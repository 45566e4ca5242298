using Thornvale.Server.Guilds;

namespace Thornvale.Server.Chat;

/// <summary>A war has a channel for both guilds, and one for each of them alone. The player's own state says which ones are his.</summary>
sealed class WarTalk(GuildMembers members) : Renewal
{
    public static string ForAll(string war) => $"{war}_chat";
    public static string ForGuild(string war, string guild) => $"{war}_chat_{guild}";

    public override void Renew(PlayerRequest player)
    {
        var (war, guild, old) = (members.WarOfTalk(player.PlayerId), members.GuildOf(player.PlayerId), player.State.Wars);
        var (all, own) = war.Length > 0 ? (ForAll(war), ForGuild(war, guild)) : ("", "");
        if ((all, own) == (old.CurrentWarChatLocationId, old.CurrentWarAlliesChatLocationId)) return;
        player.Change(nameof(Gamestate.GlobalChatChannels));
        player.State.GlobalChatChannels =
            [.. player.State.GlobalChatChannels.Where(id => id != old.CurrentWarChatLocationId && id != old.CurrentWarAlliesChatLocationId)];
        var wars = player.Change(s => s.Wars);
        (wars.CurrentWarChatLocationId, wars.CurrentWarAlliesChatLocationId) = (all, own);
    }
}

/// <summary>A war is being planned, and there is something to talk about.</summary>
[StoredAs("WarIsPlanned")]
sealed record WarIsPlanned;

/// <summary>He need not ask for anything to know it.</summary>
sealed class WarTalkBegins : Deed<WarIsPlanned>
{
    protected override void Reach(PlayerRequest receiver, WarIsPlanned what) => receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
}
