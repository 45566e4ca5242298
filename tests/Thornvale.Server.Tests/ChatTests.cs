using Microsoft.AspNetCore.Connections;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Chat;
using Thornvale.Server.Players;
using Thornvale.Server.Protocol;
using Thornvale.Server.Routes;
using Thornvale.Server.Summoning;

namespace Thornvale.Server.Tests;

public sealed class ChatTests : IDisposable
{
    const string Room = "global_chat_channel_en_2";
    readonly TestPlayer _anna = new();

    public void Dispose() => _anna.Dispose();

    void Join(string language, int room) => _anna.Ask<object>("chatChannel/Join", new ChatJoinRequest { Type = "global", Language = language, Channel = room });

    List<ChatMessage> Read(string room, int offset = 0) =>
        _anna.Ask<GuildChatHistoryResponse>("chatChannel/GetChatHistory", new GlobalChatHistoryRequest { ChannelId = room, limit = 50, offset = offset })!.ChatHistory;

    void Say(string room, string text) =>
        _anna.Ask<object>("chatChannel/SendChatMessage", new GlobalChatSendRequest { ChannelId = room, content = new() { Text = text }, type = TextMessageType.GuildAnnouncement });

    [Fact]
    public void A_room_keeps_the_last_fifty_messages_signed_by_who_is_connected()
    {
        Join("xx", 1);
        Join("en", 2);
        Assert.Equal([Room], _anna.State.GlobalChatChannels);
        Assert.Equal(("en", 2), (_anna.State.GameProperties.GlobalChatLanguage, _anna.State.GameProperties.GlobalChatChannel));

        for (var i = 1; i <= 60; i++)
        {
            Say(Room, $"Sheep {i}\n\n");
            _anna.Time.Pass(TimeSpan.FromSeconds(2));
        }
        var messages = Read(Room);
        Assert.Equal([.. Enumerable.Range(11, 50).Select(i => $"Sheep {i}"), "chat.crier.nobody"], messages.Select(message => message.Content.Text));
        Assert.All(messages.SkipLast(1), message => Assert.Equal((_anna.Player.Id, TextMessageType.TextMessage), (message.Author!.UserId, message.Type)));
        Assert.Equal(messages.Count, messages.Select(message => message.Id).Distinct().Count());

        _anna.Time.Pass(TimeSpan.FromDays(1));
        Assert.Equal("chat.crier.tuesday", Read(Room)[^3].Content.Text);
    }

    [Fact]
    public void Who_was_alone_hears_that_somebody_has_come()
    {
        const int Bert = 4711;
        var connections = _anna.Get<Connections>();
        connections.Add(new(new DefaultConnectionContext()) { PlayerId = Bert });
        connections.Add(new(new DefaultConnectionContext()) { PlayerId = _anna.Player.Id });
        var request = _anna.Request();
        _anna.Get<TownCrier>().Correct(request, Room);
        var heard = request.Pushes.Where(push => push.PlayerId == Bert).Select(push => (ChatMessage)push.Response!).ToArray();
        Assert.Equal([(true, 0), (false, 1)], heard.Select(message => (message.IsDeleted, message.Content.Amount)));
        Assert.Equal(heard[0].Id, heard[1].Id);
    }

    [Theory]
    [InlineData(Room, "")]
    [InlineData(Room, " \n ")]
    [InlineData(Room, "\u200B\u3164")]
    [InlineData(Room, null)]
    [InlineData("global_chat_channel_xx_1", "Hello")]
    [InlineData("announcement_chat_channel", "Hello")]
    public void What_is_no_message_or_belongs_elsewhere_is_refused(string room, string? text)
    {
        Join("en", 2);
        Assert.Throws<RequestRefused>(() => Say(room, text ?? new('a', 501)));
    }

    [Fact]
    public void Who_says_much_at_once_takes_a_breath()
    {
        Join("en", 2);
        for (var i = 0; i < 5; i++) Say(Room, "Me!");
        Assert.Equal(ServerError.LIMIT_REACHED, Assert.Throws<RequestRefused>(() => Say(Room, "Me!")).Error);
        _anna.Time.Pass(TimeSpan.FromSeconds(10));
        Say(Room, "Me!");
    }

    [Fact]
    public void A_new_name_stands_above_old_words()
    {
        Join("en", 2);
        Say(Room, "Remember me");
        var request = _anna.Request();
        request.Change(s => s.Commander).Nick = "Annabel";
        _anna.Get<ChatBook>().Refresh(request);
        foreach (var share in request.SharedLater) share(request);
        Assert.Equal("Annabel", Read(Room).Single(message => message.Content.Text == "Remember me").Author!.Username);
        Assert.Contains(request.Pushes, push => push is { Response: GlobalChatRefreshUser.ChatUser { ProfileInfo.Username: "Annabel" } } && push.PlayerId == _anna.Player.Id);
    }

    [Fact]
    public async Task Who_deletes_himself_leaves_no_words_behind()
    {
        Join("en", 2);
        var bert = (await _anna.Get<Accounts>().SignIn("there")).PlayerId;
        await _anna.Get<Transactions>().Act(bert, request =>
        {
            _anna.Get<ChatBook>().Enter(request, Room, bert);
            _anna.Get<ChatBook>().Say(request, Room, TextMessageType.TextMessage, new() { Text = "Remember me" });
        }, isSharing: true);
        Assert.Contains(Read(Room), message => message.Content.Text == "Remember me");
        await _anna.Get<Accounts>().Delete(bert);
        Assert.DoesNotContain(Read(Room), message => message.Author?.UserId == bert);
    }

    [Fact]
    public void Others_hear_of_epic_heroes_and_of_no_lesser_ones()
    {
        Join("en", 2);
        var request = _anna.Request();
        foreach (var rarity in (CreatureRarity[])[CreatureRarity.RARE, CreatureRarity.EPIC])
        {
            var hero = request.Config.CreaturesConfig.Creatures.First(hero => hero.Rarity == rarity && hero.LeaderSkillConfigId.Length > 0).CreatureConfigId;
            _anna.Get<HeroRecords>().Change(request, _anna.Get<HeroRecords>().Add(request, hero).Id, hero => hero.Ascension++);
            _anna.Get<Summons>().Give(request, [hero]);
        }
        _anna.Get<Transactions>().Count(request);
        foreach (var share in request.SharedLater) share(request);
        Assert.Equal([TextMessageType.InfoHeroAscension, TextMessageType.InfoOpenScroll], Read(Room).SkipLast(1).TakeLast(2).Select(message => message.Type));
        Assert.Equal(_anna.Player.Id, Read(Room)[^2].Author!.UserId);
    }

    [Fact]
    public void A_hero_is_shown_as_he_was_and_once_a_minute()
    {
        Join("en", 2);
        var hero = _anna.State.HeroCollection.AllItems[0];
        var (level, request) = (hero.Level, new ShareHeroOnChatMessage.Request { ChannelType = "global", ChannelLanguage = "en", ChannelId = 2, HeroId = hero.Id });
        _anna.Ask<object>("chat/ShareHero", request);
        hero.Level += 5;
        Assert.Equal(level, Read(Room)[^2].Content.SharedHero!.Level);
        Assert.Contains("cooldown", Assert.Throws<RequestRefused>(() => _anna.Ask<object>("chat/ShareHero", request)).Message);
        _anna.Time.Pass(TimeSpan.FromMinutes(1));
        _anna.Ask<object>("chat/ShareHero", request);
    }
}
