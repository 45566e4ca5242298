using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Social.Chat;

/// <summary>A lively evening.</summary>
[GallerySamples]
static class ChatSamples
{
    const string Room = "global_chat_channel_en_1";
    static readonly string[] Company = ["mother-thaw", "rook", "nyx", "count-vesper", "sylvenna"];

    public static ChatMainPanel GlobalChat(ChatMainPanel panel, ChatService chat, ChatPushes pushes, Gamestate gamestate, IUserAccount account, Core.Shared.IServerClock clock)
    {
        gamestate.GlobalChatChannels = [Room];
        chat.InitializeAll();
        var evening = new Evening(pushes.Channel);
        evening.Say("Mirel", 7, "sylvenna", "The Rift has moved again. It is behind the bakery now.");
        evening.Tell(new() { Type = TextMessageType.TextMessage, Content = new() { Text = "Tuesday, 12 May. The green rift is open." } });
        evening.Say("Mirel", 7, "sylvenna", "Has anybody seen my frost shard?");
        evening.Say("Arden", account.UserId, "brannoc", "It was in the way of my fire.");
        evening.Say("Tamsin", 30, "pippa-fuse", "He says he does not bite. We shall see. And if he does, I have a very long spoon, a very short temper and {0} friends with <size=200>torches</size>.");
        evening.Say("Old Borro", 51, "snorri", "", TextMessageType.SparringTeamMessage, new()
        {
            SparringTeamId = "1", SparringTeamExpirationTimestamp = clock.CurrentServerTime + 3600,
            Heroes = [.. Company.Select((hero, index) => new SimpleHero { CreatureConfigId = hero, Level = 54 - index, Ascension = 5 - index })],
        });
        evening.Say("Tamsin", 30, "pippa-fuse", "", TextMessageType.SparringResultMessage, new() { UserName = "Old Borro", SparringResult = Core.Model.Battle.BattleStatus.LOSS, SparringId = "1" });
        evening.Say("Arden", account.UserId, "brannoc", "Old Borro, your bear has a smaller bear. Is that allowed?");
        evening.Tell(new() { Type = TextMessageType.TextMessage, Content = new() { Text = "3 others are about." } });
        panel.SetChatStartupParameters(new() { ChannelType = ChatChannelType.GLOBAL });
        return panel;
    }

    public static ChatMainPanel GuildChat(ChatMainPanel panel, ChatService chat, ChatPushes pushes, Gamestate gamestate, GuildDetails guild, IUserAccount account)
    {
        gamestate.ClanId = guild.Id = "7";
        guild.MembersIds = [account.UserId, 7, 30];
        guild.MembersDetails = new() { [account.UserId] = new() { Rank = GuildMemberRank.VICE_LEADER }, [7] = new() { Rank = GuildMemberRank.LEADER }, [30] = new() { Rank = GuildMemberRank.SQUAD_1 } };
        (guild.LeaderMessage, guild.LeaderMessageAuthorId) = ("We fight at dusk. Mornings are for other guilds, and so are fair fights. Bring a spoon, a dragon and something for the hill to sit on.", 7);
        chat.InitializeAll();
        var evening = new Evening(pushes.Guild);
        evening.Tell(new() { Type = TextMessageType.JoinNotification, Content = new() { UserName = "Tamsin" } });
        evening.Say("Mirel", 7, "sylvenna", "Welcome! Mind the cottage, somebody lives there.");
        evening.Tell(new() { Type = TextMessageType.InfoTitanDefeated, Content = new() { GuildName = "The Late Risers", GuildAvatar = "slavic_banner", Creature = new() { CreatureConfigId = "titan-grumbol", Ascension = 3 } } });
        evening.Say("Tamsin", 30, "pippa-fuse", "", TextMessageType.HeroEquipmentShare, new() { SharedHero = new() { CreatureConfigId = "count-vesper", Ascension = 5, Level = 40 } });
        evening.Say("Arden", account.UserId, "brannoc", "", TextMessageType.InfoGuildCoinsDonation, new() { Amount = 40 });
        panel.SetChatStartupParameters(new() { ChannelType = ChatChannelType.GUILD });
        return panel;
    }

    public static SelectChatChannelWindow ChooseRoom(Func<Creature?, SelectChatChannelWindow> create) => create(null);
    public static SelectChatChannelWindow ShareHero(Func<Creature?, SelectChatChannelWindow> create) => create(new() { CreatureConfigId = "count-vesper" });

    sealed class Evening(BaseMessage push)
    {
        int _id;

        public void Say(string name, int user, string hero, string text, TextMessageType type = TextMessageType.TextMessage, MessageContent? content = null) => Tell(new()
        {
            Type = type, Content = content ?? new() { Text = text },
            Author = new()
            {
                UserId = user, Username = name, Profile = new() { UserId = user, Username = name, Level = 20 + user, Avatar = new() { AvatarName = hero, BackgroundName = "profile_avatar_green_background" } },
            },
        });

        public void Tell(ChatMessage message)
        {
            (message.Id, message.Timestamp) = (++_id, 1_800_000_000 + _id);
            push.Handle(ModelJson.Write(new { Response = message }));
        }
    }
}
