using Thornvale.Client.Services.Chat;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Messages;
using Thornvale.Server.Chat;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Social.Chat;
using Thornvale.Social.Profile;

namespace Thornvale.Social.Tests;

/// <summary>Two players talk, with the real server.</summary>
public sealed class ChatTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    ChatMainPanel Chat => _game.App.Get<ChatMainPanel>();

    void Open()
    {
        _game.Until(() => _game.App.Get<ChatService>().IsInChannel(Client.Contracts.Chat.ChatChannelType.GLOBAL));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenStandaloneChat());
        _game.Until(() => Chat.Entries.Count > 0 && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
    }

    /// <summary>Another player says something in the same room.</summary>
    int Answer(string text) => AsBert(bert =>
    {
        var chat = _game.Server.Get<ChatBook>();
        chat.Enter(bert, "global_chat_channel_xx_1", bert.PlayerId);
        chat.Say(bert, "global_chat_channel_xx_1", TextMessageType.TextMessage, new() { Text = text });
    });

    int AsBert(Action<PlayerRequest> act) => Task.Run(async () =>
    {
        var bert = await _game.Server.Get<Accounts>().SignIn("bert");
        await _game.Server.Get<Transactions>().Act(bert.PlayerId, act, isSharing: true);
        return bert.PlayerId;
    }).GetAwaiter().GetResult();

    void Say(string text)
    {
        var field = _game.Shown<TextField>().Single();
        field.Value = text;
        _game.Click("Say");
        _game.Run(.5);
    }

    [Fact]
    public void Players_read_each_others_words_as_they_stand()
    {
        Open();
        Assert.Contains("Nobody else is about. The vale is all yours.", _game.Texts());
        Say("<size=200>Hello</size> {0} chat.button.send");
        _game.Until(() => _game.Texts().Contains("<size=200>Hello</size> {0} chat.button.send"));
        Assert.Equal("", _game.Shown<TextField>().Single().Value);

        var field = _game.Shown<TextField>().Single();
        _game.Do(() =>
        {
            field.Focus();
            foreach (var words in (string[])["Nobody?", "Really nobody?"]) // without a wait for the server
            {
                field.Value = words;
                _game.Game.Input.KeyDown(new(Key.Enter));
                Assert.True(field is { IsFocused: true, Value: "" });
            }
        });
        _game.Until(() => _game.Texts().Contains("Really nobody?"));
        Assert.Equal(["Nobody?", "Really nobody?"], _game.Texts().Where(text => text.EndsWith("obody?", StringComparison.Ordinal)));

        var bert = Answer("Who is there?");
        _game.Until(() => _game.Texts().Contains("Who is there?"));
        AsBert(request => request.Change(s => s.Commander).Level = 37);
        _game.Until(() => _game.Texts().Contains("37")); // his portrait grows with him

        _game.Do(() => _game.App.Get<ChatService>().BlockUser(bert).Forget());
        _game.Until(() => !_game.Texts().Contains("Who is there?"));
        Answer("Hello?");
        _game.Do(() => _game.App.Get<GameSettingsPanel>().ShowBlockedUsers().Forget());
        _game.Until(() => _game.Texts().Contains("Listen again"));
        _game.Run(.5);
        _game.Click("Listen again");
        _game.Until(() => _game.Texts().Contains("You listen to everybody. How kind!"));
        _game.Until(() => _game.Texts().Contains("Hello?") && _game.Texts().Contains("Who is there?"));
    }

    [Fact]
    public void Who_stays_over_night_hears_what_day_it_is()
    {
        Open();
        Assert.Contains("Monday. The Red Rift is open.", _game.Texts());
        _game.Server.GoToTomorrow().Forget();
        _game.Until(() => _game.Texts().Contains("Tuesday. The Green Rift is open."), limit: 600);
    }

    [Fact]
    public void What_cannot_be_said_comes_back()
    {
        Open();
        _game.OnServer(player =>
        {
            player.Change(nameof(Gamestate.GlobalChatChannels));
            player.State.GlobalChatChannels = [];
            _game.Server.Get<ChatBook>().Leave(player, "global_chat_channel_xx_1", player.PlayerId);
        });
        Say("Anybody?");
        _game.Until(() => _game.Shown<TextField>().Any(field => field.Value == "Anybody?"));
    }

    void FoundGuild()
    {
        _game.OnServer(player =>
        {
            var guild = _game.Server.Get<GuildBook>().Found(player, Gender.MALE, details => (details.Name, details.Banner) = ("Owls and Co", "slavic_banner"));
            _game.Server.Get<GuildBook>().Enter(player, guild, -10_001);
            (guild.Details.LeaderMessage, guild.Details.LeaderMessageAuthorId) = ("Bring a {0} spoon", player.PlayerId);
            _game.Server.Get<GuildBook>().Save(player, guild);
        });
        _game.Do(() => _game.App.Get<Core.Net.Routes.GetGamestateMessage>().Send(_ => { }));
        _game.Until(() => _game.App.Get<ChatService>().IsInChannel(Client.Contracts.Chat.ChatChannelType.GUILD));
    }

    [Fact]
    public void Rooms_may_give_their_messages_the_same_numbers()
    {
        FoundGuild();
        Open();
        _game.Do(() =>
        {
            for (var id = 1001; id <= 1030; id++)
            {
                var (isLast, pushes) = (id == 1030, _game.App.Get<ChatPushes>());
                Tell(pushes.Channel, new()
                {
                    Id = id, Timestamp = int.MaxValue, Type = TextMessageType.TextMessage,
                    Content = new() { Text = isLast ? "The last word" : "Hear, hear!" }, Author = new() { UserId = 7 },
                });
                Tell(pushes.Guild, new()
                {
                    Id = id, Timestamp = int.MaxValue, Type = TextMessageType.JoinNotification, Content = new() { UserName = isLast ? "Tamsin" : "Somebody" },
                });
            }
        });
        _game.Run(1);
        Assert.Contains("The last word", _game.Texts());
        _game.Do(() => Chat.Choose(Chat.Entries[^1]));
        _game.Do(() => _game.Shown<RecycledRows>().Single().ScrollView!.NormalizedPosition = new(0, 1));

        _game.Do(() => Chat.Enter(Client.Contracts.Chat.ChatChannelType.GUILD).Forget());
        _game.Run(1);
        Assert.Contains("Tamsin has joined the guild", _game.Texts());
        Assert.DoesNotContain("Hear, hear!", _game.Texts());

        // Whoever comes back finds the message that he had chosen.
        _game.Do(() => Chat.Enter(Client.Contracts.Chat.ChatChannelType.GLOBAL).Forget());
        Assert.True(Chat.Entries[^1] is SpeechEntry { IsChosen: true });

        static void Tell(BaseMessage push, ChatMessage message) => push.Handle(ModelJson.Write(new { Response = message }));
    }

    [Fact]
    public void A_guild_reads_who_comes_and_what_is_pinned()
    {
        FoundGuild();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenStandaloneChat(new() { ChannelType = Client.Contracts.Chat.ChatChannelType.GUILD }));
        _game.Until(() => _game.Texts().Any(text => text.EndsWith("has joined the guild", StringComparison.Ordinal)) && _game.Texts().Contains("Bring a {0} spoon"));
        Say("Welcome!");
        _game.Until(() => _game.Texts().Contains("Welcome!"));

        // The leader also shouts for more members.
        _game.Click("Everyone");
        _game.Until(() => _game.App.Get<ChatService>().IsInChannel(Client.Contracts.Chat.ChatChannelType.ANNOUNCEMENT));
        _game.Do(() => Chat.Enter(Client.Contracts.Chat.ChatChannelType.ANNOUNCEMENT).Forget());
        _game.Click("Look for members");
        _game.Until(() => _game.Shown<TextField>().Any());
        _game.Run(.5);
        _game.Do(() => _game.Game.Input.Text("Who has a spoon?"));
        _game.Click("Confirm");
        _game.Until(() => _game.Texts().Contains("Who has a spoon?") && _game.Texts().Contains("See them")
            && _game.Texts().Any(text => text.StartsWith("Again in", StringComparison.Ordinal)));

        // Whoever comes back finds the channel that he has left, and not the one with which the chat was opened.
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Until(() => Chat.Channel != Client.Contracts.Chat.ChatChannelType.DEFAULT);
        Assert.Equal(Client.Contracts.Chat.ChatChannelType.ANNOUNCEMENT, Chat.Channel);
    }

    [Fact]
    public void A_new_note_calls_only_whoever_reads_something_else()
    {
        FoundGuild();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenStandaloneChat(new() { ChannelType = Client.Contracts.Chat.ChatChannelType.GUILD }));
        _game.Until(() => _game.Texts().Contains("Bring a {0} spoon"));
        var guild = _game.App.Get<GuildDetails>();
        Pin("Bring two");
        _game.Until(() => guild is { LeaderMessage: "Bring two", LeaderMessageNotifications.Count: 0 });

        _game.Do(() => Chat.Enter(Client.Contracts.Chat.ChatChannelType.GLOBAL).Forget());
        Pin("Bring three");
        _game.Until(() => guild.LeaderMessage == "Bring three");
        _game.Run(1);
        Assert.Single(guild.LeaderMessageNotifications);

        void Pin(string words) => _game.OnServer(player =>
        {
            var guild = _game.Server.Get<GuildBook>().Mine(player);
            (guild.Details.LeaderMessage, guild.Details.LeaderMessageNotifications) = (words, [player.PlayerId]);
            _game.Server.Get<GuildBook>().Save(player, guild);
        });
    }

    [Fact]
    public void Whoever_reads_the_channel_of_a_war_goes_on_with_that_of_the_next_one_and_hears_what_was_said_before()
    {
        FoundGuild();
        EndWar("war1", "Who has the key?");
        _game.Until(() => _game.App.Get<ChatService>().IsInChannel(Client.Contracts.Chat.ChatChannelType.GUILD_WAR));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenStandaloneChat(new() { ChannelType = Client.Contracts.Chat.ChatChannelType.GUILD_WAR }));
        _game.Until(() => _game.Texts().Contains("Who has the key?"));
        EndWar("war2", "I had the key.");
        _game.Until(() => _game.Texts().Contains("I had the key."));
        _game.Run(1);
        Assert.DoesNotContain("Who has the key?", _game.Texts());
        Assert.Equal(Client.Contracts.Chat.ChatChannelType.GUILD_WAR, Chat.Channel);

        void EndWar(string war, string words)
        {
            _game.OnServer(player =>
            {
                var (guilds, chat) = (_game.Server.Get<GuildBook>(), _game.Server.Get<ChatBook>());
                var guild = guilds.Mine(player);
                guild.War.Wars.Add(war);
                guild.Details.Description = war;
                guilds.Save(player, guild);
                player.Change(s => s.Wars).WarsHistory.Add(new() { LocationId = war, EndTimestamp = player.Now });
                chat.Tell(player, $"{war}_chat", chat.Sign(player, TextMessageType.WarChatUserMessage, new() { Text = words }));
            });
            _game.HearNews();
        }
    }
}
