using Thornvale.Battles.Modes.Sparring;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Ui.Teams;
using Thornvale.Social.Chat;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>Teams stand in the chat and are fought, and over each battle the player may read on. With the real server.</summary>
public sealed class SparringBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public SparringBattleTests()
    {
        _game.OnServer(player => player.Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.PVP_INFO));
        _game.Do(() => _game.App.Get<Core.Net.Routes.GetGamestateMessage>().Send(_ => { }));
        _game.OpenLobby();
        _game.Until(() => _game.App.Get<ChatService>().IsInChannel(ChatChannelType.GLOBAL));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenStandaloneChat(new() { ChannelType = ChatChannelType.GLOBAL }));
        Arrive<ChatMainPanel>();
    }

    public void Dispose() => _game.Dispose();

    ChatMainPanel Chat => _game.App.Get<ChatMainPanel>();

    void Arrive<T>()
    {
        _game.Until(() => _game.App.Get<Client.Ui.Bars.RootSceneHelper>().GetActivePanel() is T && !_game.App.Get<NavigationManager>().InTransition, limit: 600);
        _game.Run(.5);
    }

    [Fact]
    public void A_player_puts_a_team_together_and_posts_it()
    {
        _game.Do(Chat.PostTeam);
        Arrive<SetSparringTeamInfoPanel>();
        var post = (SetSparringTeamInfoPanel)_game.Panels.ActivePanel!;
        Assert.False(post.CanSetTeam);
        _game.Game.Input.Click(_game.Shown<TeamHeroSlot>().ElementAt(1).Object);
        Arrive<HeroesEditPanel>();
        var (navigation, editor) = (_game.App.Get<ApplicationNavigation>(), (HeroesEditPanel)_game.Panels.ActivePanel!);
        Assert.Equal(1, editor.Team.SelectIndex);
        _game.Do(() => navigation.OpenStandaloneChat()); // and begins another one, and comes back to what he has chosen
        Arrive<ChatMainPanel>();
        _game.Do(Chat.PostTeam);
        Arrive<SetSparringTeamInfoPanel>();
        Assert.NotSame(post, _game.Panels.ActivePanel);
        _game.Do(navigation.GoBack);
        Arrive<ChatMainPanel>();
        _game.Do(navigation.GoBack);
        Arrive<HeroesEditPanel>();
        Assert.Same(editor, _game.Panels.ActivePanel);
        var hero = _game.App.Get<Gamestate>().HeroCollection.AllItems[0];
        _game.Do(() => editor.Team.HeroChosen(hero.Id));
        _game.Click("Ready");
        Arrive<SetSparringTeamInfoPanel>();
        _game.Click("Pin it up");
        Arrive<ChatMainPanel>();
        _game.Until(() => Chat.Entries.OfType<SpeechEntry>().Any(entry => entry is { IsOwn: true, Team: [{ } posted] } && posted.CreatureConfigId == hero.CreatureConfigId));

        _game.Do(Chat.PostTeam);
        _game.Run(1);
        Assert.Contains("You can post another team in", string.Join('\n', _game.Texts()));
    }

    [Fact]
    public void A_posted_team_is_fought_and_others_hear_how_it_went()
    {
        _game.Click("Spar");
        Arrive<Battles.Teams.TeamPanel>();
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        // as in the arena
        Assert.All(_game.Battle.Battlefield.EnemyTeam.AllCreatures(),
            hero => Assert.Contains(hero.PassiveEffects.SelectMany(effect => effect.Triggers), trigger => trigger is Combat.Engine.IRageTrigger));
        var rivals = _game.Battle.Battlefield.EnemyTeam.AllCreatures().Select(hero => hero.Creature.CreatureConfigId).ToArray();

        // Meanwhile he may talk, but nothing leads away.
        var news = _game.App.Get<WindowNotificationsManager>().AllowedNotification;
        _game.Do(() => _game.App.Get<ChatService>().SendMessage("Look at this", ChatChannelType.GLOBAL).Forget());
        string? Heard() => _game.Texts().FirstOrDefault(words => words.EndsWith(": Look at this"));
        _game.Until(() => Heard() != null);
        _game.Click(Heard()!);
        _game.Until(() => Chat.Entries.Count > 0);
        _game.Run(.5);
        Assert.DoesNotContain("Spar", _game.Texts());
        Assert.Same(news, _game.App.Get<WindowNotificationsManager>().AllowedNotification);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Run(.5);
        Assert.DoesNotContain("Say", _game.Texts());
        Assert.Empty(Chat.Entries);

        _game.Do(() => _game.Battle.FinishBattle(BattleStatus.LOSS));
        Arrive<DuelSummaryPanel>();
        _game.Click("Tell others");
        _game.Run(1);
        _game.Click("Tell");
        Arrive<ChatMainPanel>();
        _game.Until(() => _game.Texts().Contains("Look"));
        _game.Click("Look");
        _game.Game.Input.GoBack(); // or he would be fetched from somewhere else
        Arrive<DuelSummaryPanel>();
        Assert.DoesNotContain("Tell others", _game.Texts());
        var told = ((DuelSummaryPanel)_game.Panels.ActivePanel!).Sides[1].Fighters;
        Assert.Equal(rivals, told.SkipLast(1).Select(fighter => fighter.Creature!.CreatureConfigId));
        Assert.False(told[^1].Dragon!.Value.Invalid);
        _game.Click("Onward");
        Arrive<ChatMainPanel>();
    }

    [Fact]
    public void Whoever_comes_too_late_reads_why()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().TryOpenFeature(ApplicationFeatures.SPARRING, new SparringBattleParameters { SparringTeamId = "long ago" }));
        _game.Until(() => _game.Texts().Contains("Gone home"));
        Assert.Equal(ApplicationFeatures.CHAT, _game.App.Get<NavigationManager>().CurrentElementName);
    }
}
