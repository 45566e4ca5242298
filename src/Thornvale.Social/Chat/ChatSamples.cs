using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Social.Chat;

/// <summary>A lively evening.</summary>
[GallerySamples]
static class ChatSamples
{
    const string Room = "global_chat_channel_en_1";
    static readonly string[] Company = ["mother-thaw", "rook", "nyx", "count-vesper", "sylvenna"];

    public static ChatMainPanel GlobalChat(ChatMainPanel panel, ChatService chat, ChatPushes pushes, Gamestate gamestate, IUserAccount account, Core.Shared.IServerClock clock,
        LocalizationManager texts)
    {
        gamestate.GlobalChatChannels = [Room];
        gamestate.OnBoardProgress.UnlockedContents.Add(ContentType.PVP_INFO);
        chat.InitializeAll();
        var evening = new Evening(pushes.Channel, texts);
        evening.Say("Mirel", 7, "sylvenna", "loading_texts.1");
        evening.Tell(new() { Type = TextMessageType.TextMessage, Content = new() { Text = "chat.crier.tuesday" } });
        evening.Say("Mirel", 7, "sylvenna", "company.last_to_leave");
        evening.Say("Arden", account.UserId, "brannoc", "company.salt_and_rope");
        evening.Say("Tamsin", 30, "pippa-fuse", "loading_texts.12");
        evening.Say("Old Borro", 51, "snorri", "", TextMessageType.SparringTeamMessage, new()
        {
            SparringTeamId = "1", SparringTeamExpirationTimestamp = clock.CurrentServerTime + 3600,
            Heroes = [.. Company.Select((hero, index) => new SimpleHero { CreatureConfigId = hero, Level = 54 - index, Ascension = 5 - index })],
        });
        evening.Say("Tamsin", 30, "pippa-fuse", "", TextMessageType.SparringResultMessage,
            new() { UserName = "Old Borro", SparringResult = Core.Model.Battle.BattleStatus.LOSS, SparringId = "1" });
        evening.Say("Arden", account.UserId, "brannoc", "loading_texts.4");
        evening.Tell(new() { Type = TextMessageType.TextMessage, Content = new() { Text = "chat.crier.others", Amount = 3 } });
        panel.SetChatStartupParameters(new() { ChannelType = ChatChannelType.GLOBAL });
        return panel;
    }

    public static ChatMainPanel GuildChat(ChatMainPanel panel, ChatService chat, ChatPushes pushes, Gamestate gamestate, GuildDetails guild, IUserAccount account,
        LocalizationManager texts)
    {
        gamestate.ClanId = guild.Id = "7";
        guild.MembersIds = [account.UserId, 7, 30];
        guild.MembersDetails = new()
        {
            [account.UserId] = new() { Rank = GuildMemberRank.VICE_LEADER },
            [7] = new() { Rank = GuildMemberRank.LEADER },
            [30] = new() { Rank = GuildMemberRank.SQUAD_1 },
        };
        guild.LeaderMessage = texts.GetTextOrWords("company.rules");
        guild.LeaderMessageAuthorId = 7;
        chat.InitializeAll();
        var evening = new Evening(pushes.Guild, texts);
        evening.Tell(new() { Type = TextMessageType.JoinNotification, Content = new() { UserName = "Tamsin" } });
        evening.Say("Mirel", 7, "sylvenna", "company.long_table");
        evening.Tell(new()
        {
            Type = TextMessageType.InfoTitanDefeated,
            Content = new() { GuildName = "The Late Risers", GuildAvatar = "slavic_banner", Creature = new() { CreatureConfigId = "titan-grumbol", Ascension = 3, Level = 12 } },
        });
        evening.Say("Tamsin", 30, "pippa-fuse", "", TextMessageType.HeroEquipmentShare,
            new() { SharedHero = new() { CreatureConfigId = "count-vesper", Ascension = 5, Level = 40 } });
        evening.Say("Arden", account.UserId, "brannoc", "", TextMessageType.InfoGuildCoinsDonation, new() { Amount = 40 });
        evening.Tell(new() { Type = TextMessageType.GuildOffer, Content = new() { GuildName = "The Late Risers", GuildAvatar = "slavic_banner" } });
        evening.Say("Mirel", 7, "sylvenna", "", TextMessageType.InfoGearLevelUp, new()
        {
            Gear = new()
            {
                ConfigId = "flame_helmet", Set = "flame", SlotType = GearSlotType.HEAD, Rarity = CreatureRarity.EPIC, Stars = 5, Level = 12,
            },
        });
        panel.SetChatStartupParameters(new() { ChannelType = ChatChannelType.GUILD });
        return panel;
    }

    public static ChatMainPanel WarChat(ChatMainPanel panel, ChatService chat, ChatPushes pushes, Gamestate gamestate, GuildDetails guild, IUserAccount account,
        LocalizationManager texts)
    {
        const string war = "war7_chat";
        gamestate.ClanId = guild.Id = "7";
        guild.WarData.Phase = WarPhase.WAR;
        (gamestate.Wars.CurrentWarChatLocationId, gamestate.GlobalChatChannels) = (war, [war]);
        guild.MembersIds = [account.UserId];
        guild.MembersDetails = new() { [account.UserId] = new() { Rank = GuildMemberRank.LEADER } };
        chat.InitializeAll();
        var evening = new Evening(pushes.Channel, texts);
        evening.Say("Quince", 8, "nyx", "", TextMessageType.WarChatUserMessage, Of("8", "Iron Aunts", texts.GetTextOrWords("company.quiet_thunder")));
        evening.Say("Arden", account.UserId, "brannoc", "", TextMessageType.WarChatUserMessage, Of("7", "The Late Risers", texts.GetTextOrWords("company.moth_and_candle")));
        evening.Say("Tamsin", 30, "pippa-fuse", "", TextMessageType.WarAttackWinNotification, Of("7", "The Late Risers", field: "8", user: "Quince"));
        evening.Tell(new() { Type = TextMessageType.WarFieldCaptureNotification, Content = Of("7", "The Late Risers", field: "8") });
        evening.Say("Quince", 8, "nyx", "", TextMessageType.WarDefenceWinNotification, Of("8", "Iron Aunts", field: "8", user: "Tamsin"));
        evening.Tell(new()
        {
            Type = TextMessageType.WarWinNotification,
            Content = new()
            {
                WarResultInfo = new()
                {
                    FirstGuildData = new() { Id = "8", Name = "Iron Aunts", Points = 1_030 },
                    SecondGuildData = new() { Id = "7", Name = "The Late Risers", Points = 1_310 },
                    Status = WarResultStatus.SECOND_GUILD_WIN,
                },
            },
        });
        panel.SetChatStartupParameters(new() { ChannelType = ChatChannelType.GUILD_WAR });
        return panel;

        static MessageContent Of(string id, string name, string text = "", string field = "", string user = "") => new()
        {
            Text = text, GuildId = id, GuildName = name, GuildAvatar = "slavic_banner", UserName = user, PointsForVictory = 20, WarPoints = 80,
            WarFieldInfo = field.Length > 0 ? new() { GuildBaseOwner = field, InteractiveId = "Gate", Name = "gate", DisplayIndexOwn = 1, DisplayIndexOpposite = 1 } : null,
        };
    }

    public static ChatMainPanel Announcements(ChatMainPanel panel, ChatService chat, ChatPushes pushes, Gamestate gamestate, LocalizationManager texts)
    {
        const string channel = "announcement_chat_channel";
        (gamestate.GlobalChatChannels, gamestate.ActiveFeatures) = ([Room, channel], [Core.Shared.Features.ANNOUNCEMENT_CHAT]);
        chat.InitializeAll();
        var evening = new Evening(pushes.Channel, texts);
        foreach (var (name, text) in new[] { ("The Late Risers", "company.third_cup_of_tea"), ("Iron Aunts", "company.rules") })
            evening.Say("Mirel", 7, "sylvenna", "", TextMessageType.GuildAnnouncement,
                new() { GuildId = "7", GuildName = name, GuildAvatar = "imperium_banner", Text = texts.GetTextOrWords(text), GuildMembersCount = 27, MaxGuildMembersCount = 30 });
        panel.SetChatStartupParameters(new() { ChannelType = ChatChannelType.ANNOUNCEMENT });
        return panel;
    }

    public static SelectChatChannelWindow ChooseRoom(Func<Creature?, SelectChatChannelWindow> create) => create(null);
    public static SelectChatChannelWindow TellResult(Func<Creature?, SelectChatChannelWindow> create)
    {
        var window = create(null);
        window.TellResult = () => Task.FromResult(Result.Ok);
        return window;
    }

    public static SelectChatChannelWindow ShareHero(Func<Creature?, SelectChatChannelWindow> create) =>
        create(new() { CreatureConfigId = "count-vesper", AppearanceId = "count-vesper" });

    /// <summary>What players say are keys here, so that it is said in the language of whoever looks.</summary>
    sealed class Evening(BaseMessage push, LocalizationManager texts)
    {
        int _id;

        public void Say(string name, int user, string hero, string text, TextMessageType type = TextMessageType.TextMessage, MessageContent? content = null) => Tell(new()
        {
            Type = type, Content = content ?? new() { Text = texts.GetTextOrWords(text) },
            Author = new()
            {
                UserId = user, Username = name,
                Profile = new() { UserId = user, Username = name, Level = 20 + user, Avatar = new() { AvatarName = hero, BackgroundName = "profile_avatar_green_background" } },
            },
        });

        public void Tell(ChatMessage message)
        {
            (message.Id, message.Timestamp) = (++_id, 1_800_000_000 + _id);
            push.Handle(ModelJson.Write(new { Response = message }));
        }
    }
}
