using Thornvale.Server.Players;
using Thornvale.Social.Inbox;

namespace Thornvale.Social.Tests;

/// <summary>A player finds rewards in his inbox, with the real server.</summary>
public sealed class InboxTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    InboxRewards Inbox => _game.App.Get<InboxRewards>();
    Gamestate State => _game.App.Get<Gamestate>();
    IEnumerable<string> Listed => Inbox.FilteredRewards.Select(reward => reward.Item.Name);

    void Open(params (string Item, int Amount, WaitingRewardType Type, int Minutes)[] rewards)
    {
        _game.OnServer(player =>
        {
            foreach (var (item, amount, type, minutes) in rewards)
            {
                Prizes.Send(player, new() { Name = item, Amount = amount }, type);
                player.State.InboxRewardsCollection.AllItemsEnumerable.Last().ValidTimestamp = player.Now + minutes * 60;
            }
        });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.INBOX).Forget());
        _game.Until(() => _game.Texts().Contains("Newest first") && !_game.App.Get<NavigationManager>().InTransition);
        _game.HearNews();
        _game.Until(() => Inbox.Count == rewards.Length);
        _game.Run(.5);
    }

    [Fact]
    public void Rewards_are_listed_by_their_time_or_with_offers_first_and_go_when_it_is_over()
    {
        Open(("coin", 1, WaitingRewardType.QUESTS, 3), ("gold", 1, WaitingRewardType.SPECIAL_OFFER, 2), ("scroll_gold", 1, WaitingRewardType.GIFT, 1),
            ("healing_potion", 1, WaitingRewardType.EVENT, 4));
        Assert.Equal(["gold", "healing_potion", "scroll_gold", "coin"], Listed);
        _game.Do(Inbox.SortRewards);
        Assert.Equal(["scroll_gold", "gold", "coin", "healing_potion"], Listed);
        _game.Do(Inbox.SortRewards);
        Assert.Equal(["healing_potion", "coin", "gold", "scroll_gold"], Listed);

        _game.Run(60);
        _game.Until(() => !Listed.Contains("scroll_gold"));
        Assert.Equal(3, Inbox.Count);
    }

    [Fact]
    public void A_hero_without_a_place_waits_until_the_player_buys_one()
    {
        Open(("yuki-ro", 1, WaitingRewardType.FULL_STORAGE, 30));
        _game.OnServer(player => player.Change(s => s.HeroCollection).StorageCapacity[0] = State.HeroCollection.Keys.Length);
        State.HeroCollection.StorageCapacity[0] = State.HeroCollection.Keys.Length;

        Collect(ConfirmWindow2.ActionType.DEFAULT_CLOSE);
        Assert.Equal(1, Inbox.Count);
        Collect(ConfirmWindow2.ActionType.OPTION_1);
        _game.Until(() => Inbox.Count == 0);
        Assert.Single(State.HeroCollection.GetCreaturesByConfigId("yuki-ro"));
        Assert.Contains("Nothing waits for you.\nWhat finds no place elsewhere comes here.", _game.Texts());

        void Collect(ConfirmWindow2.ActionType answer)
        {
            _game.Click("Take");
            _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
            _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(answer));
            _game.Until(() => _game.Windows.TopModel == null);
            _game.Run(.5);
        }
    }

    [Fact]
    public void Whoever_takes_all_gets_what_there_is_room_for()
    {
        Open(("coin", 5, WaitingRewardType.QUESTS, 30), ("yuki-ro", 1, WaitingRewardType.FULL_STORAGE, 30), ("yuki-ro", 1, WaitingRewardType.FULL_STORAGE, 30));
        var places = State.HeroCollection.Keys.Length + 1;
        _game.OnServer(player => player.Change(s => s.HeroCollection).StorageCapacity[0] = places);
        _game.HearNews();
        _game.Click("Take all");
        _game.Run(1);
        Assert.Equal(["yuki-ro"], Listed);
        Assert.Equal(places, State.HeroCollection.Keys.Length);
        Assert.Null(_game.Windows.TopModel); // nothing was refused, and nobody asked
    }

    [Fact]
    public void Whoever_takes_all_gets_the_rest_when_some_are_gone_and_hears_of_it_once()
    {
        Open(("gold", 5, WaitingRewardType.QUESTS, 30), ("coin", 5, WaitingRewardType.QUESTS, 30), ("coin", 5, WaitingRewardType.QUESTS, 30));
        _game.OnServer(player =>
        {
            foreach (var id in player.State.InboxRewardsCollection.Keys[1..].ToArray()) player.RemoveItem(s => s.InboxRewardsCollection, id);
        });
        _game.Click("Take all");
        _game.Run(1);
        Assert.Contains(_game.Texts(), text => text.StartsWith("You have got", StringComparison.Ordinal));
        Assert.NotNull(_game.Windows.TopModel);
        _game.Do(() => _game.Windows.Pop().Forget());
        Assert.Null(_game.Windows.TopModel);
    }

    [Fact]
    public void A_prize_comes_before_the_player_can_leave()
    {
        Open(("coin", 5, WaitingRewardType.QUESTS, 30));
        _game.Click("Take");
        _game.Click("Back"); // too late
        _game.Until(() => Inbox.Count == 0);
        _game.Run(1);
        Assert.Equal(ApplicationFeatures.INBOX, _game.App.Get<NavigationManager>().CurrentElementName);
    }

    [Fact]
    public void Letters_are_read_singly_if_a_present_comes_with_them()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.InboxMessages).Messages =
            [
                new() { Id = 9001, Timestamp = player.Now,
                    Details = new GiftReceivedDeveloperMessageDetails { SenderNick = "Greta", RewardTitle = "For you", Rewards = [new() { Name = "coin", Amount = 7 }] } },
                new() { Id = 9002, Timestamp = player.Now, Details = new GuildOfferDeveloperMessageDetails { AuthorName = "Biscuit", GuildName = "The Late Shift" } },
            ];
        });
        Open();
        _game.Click("News");
        _game.Until(() => _game.Texts().Contains("A gift from Greta"));
        var coins = State.GameItems.GetAmount("coin");
        _game.Run(.5);
        Assert.DoesNotContain("I have a code", _game.Texts());
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { CurrentElementName: ApplicationFeatures.HEROES, InTransition: false });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => _game.Texts().Contains("A gift from Greta") && !_game.App.Get<NavigationManager>().InTransition); // he comes back to his letters
        _game.Run(.5);
        Assert.DoesNotContain("I have a code", _game.Texts());
        _game.Click("Read all");
        _game.Until(() => State.InboxMessages.Messages[1].Read);
        Assert.Equal((false, coins), (State.InboxMessages.Messages[0].Read, State.GameItems.GetAmount("coin")));
        _game.Until(() => !_game.App.Get<InboxMessages>().CanReadAll);
    }

    [Fact]
    public void A_code_works_once()
    {
        Open();
        Assert.IsType<DetailedMessage>(Redeem(" thornvale "));
        Assert.Equal(2, Inbox.Count);
        Assert.Equal("inbox_screen.code_used_window.header", Assert.IsType<InformationWindow>(Redeem("THORNVALE")).TitleIds);
        Assert.Equal("inbox_screen.invalid_code_window.header", Assert.IsType<InformationWindow>(Redeem("please")).TitleIds);
        Assert.IsType<DetailedMessage>(Redeem("owlpost"));
        Assert.Equal("redeem_code_calendar_owls", State.Calendars.PromoCalendars.Single().Config.Id);

        object Redeem(string code)
        {
            Enter(code);
            var answer = _game.Windows.TopModel!;
            _game.Do(() => _game.Windows.Clear().Forget());
            _game.Until(() => _game.Windows.TopModel == null);
            _game.Run(.5);
            return answer;
        }
    }

    [Fact]
    public void A_code_leads_to_its_calendar()
    {
        Open();
        Enter("owlpost");
        _game.Run(.5);
        _game.Click("Open the window");
        _game.Until(() => _game.Texts().Contains("Owl post"));
    }

    void Enter(string code)
    {
        _game.Click("I have a code");
        _game.Until(() => _game.Windows.TopModel is InputFieldWindow);
        _game.Do(() =>
        {
            var window = (InputFieldWindow)_game.Windows.TopModel!;
            window.InputString = code;
            window.Confirm().Forget();
        });
        _game.Until(() => _game.Windows.TopModel is DetailedMessage or InformationWindow);
    }
}
