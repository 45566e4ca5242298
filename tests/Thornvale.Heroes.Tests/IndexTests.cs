using Thornvale.Client.Contracts.Index;
using Thornvale.Client.Services.Filters;
using Thornvale.Heroes.Index;
using Thornvale.Heroes.Index.Details;
using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Index.IndexParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A new player opens the book of heroes and relics, with the real server.</summary>
public sealed class IndexTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    IndexMainPanel Book => _game.App.Get<IndexMainPanel>();
    HeroesIndexHeroDetailsPanel2 Page => _game.App.Get<HeroesIndexHeroDetailsPanel2>();
    NavigationManager Navigation => _game.App.Get<NavigationManager>();
    Gamestate State => _game.App.Get<Gamestate>();
    int Gems => State.GameItems.GetAmount("gold");
    HeroesMode Mode => Book.Tab.Place.OpenHeroesMode;

    void Open(IndexParameters? parameters = null)
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroesIndex(parameters));
        _game.Until(() => Navigation.CurrentElementName == ApplicationFeatures.INDEX && !Navigation.InTransition);
        _game.Run(1);
    }

    void Click(string words)
    {
        _game.Click(words);
        _game.Run(1);
    }

    [Fact]
    public void Whoever_leafs_through_the_book_claims_what_his_heroes_bring_and_finds_the_way_back()
    {
        Open();
        Assert.Contains("Heroes  5/84", _game.Texts());
        Click("Folk of the Marsh");
        _game.Do(() => _game.Shown<ScrollView>().Last().NormalizedPosition = default); // he is common
        _game.Run(.5);
        Click("Hagar Redhorn");
        _game.Until(() => Page.IsPredicted);
        var gems = Gems;
        Click("Take");
        _game.Until(() => Gems == gems + 2);
        _game.Run(.5);
        Assert.Contains("Taken", _game.Texts());

        _game.Do(() => Page.Swipe(-1)); // somebody whom he has not met
        Click("Take");
        Assert.Equal((gems + 2, HeroesMode.HERO_DETAILS), (Gems, Mode));
        foreach (var before in (HeroesMode[])[HeroesMode.FACTION_HEROES_LIST, HeroesMode.FACTIONS_LIST])
        {
            Click("Back");
            Assert.Equal(before, Mode);
        }
        Click("Back");
        _game.Until(() => Navigation.CurrentElementName == ApplicationFeatures.LOBBY);
    }

    [Fact]
    public void The_filters_know_everything_that_the_heroes_of_this_world_do()
    {
        var (config, log) = (_game.App.Get<GameConfig>(), new MemoryLog());
        new HeroTagService(config, log).PrepareTags(config.CreaturesConfig.Creatures);
        Assert.Empty(log.Entries);
    }

    [Fact]
    public void The_way_back_from_a_portrait_leads_to_the_hero()
    {
        Open(new() { OpenHeroesMode = HeroesMode.HERO_DETAILS, HeroId = "brannoc" });
        _game.Do(() => Page.OpenPreview().Forget());
        _game.Until(() => _game.Panels.ActivePanel is HeroPreviewPanel);
        _game.Run(1);
        Click("Back");
        Assert.Equal(("brannoc", HeroesMode.HERO_DETAILS), (Page.SelectedHero.Id, Mode));
        Open(new() { OpenHeroesMode = HeroesMode.HERO_DETAILS, HeroId = "nobody" });
        Assert.Equal(HeroesMode.FACTIONS_LIST, Mode);
    }

    [Fact]
    public void Lists_show_what_waits_to_be_claimed_until_nobody_asks_any_more()
    {
        Open(new() { OpenHeroesMode = HeroesMode.FACTION_HEROES_LIST, Faction = CreatureFaction.EMPIRE });
        Click("Hero gifts");
        Assert.Equal(HeroesMode.FILTER_HEROES_LIST, Mode);
        Assert.Contains("Hagar Redhorn", _game.Texts());
        Click("Hagar Redhorn");
        Assert.Equal(5, Page.Heroes.Count);
        Click("Take");
        Assert.Equal(5, Page.Heroes.Count); // he is still between the others
        Click("Back");
        Assert.DoesNotContain("Hagar Redhorn", _game.Texts());
        Click("Hero gifts");
        Assert.Equal(HeroesMode.FACTIONS_LIST, Mode);

        Filter("Legendary");
        Assert.Equal(HeroesMode.FILTER_HEROES_LIST, Mode);
        Assert.Contains("Oldwick", _game.Texts());
        Filter("Clear");
        Assert.Equal(HeroesMode.FACTIONS_LIST, Mode);
        Filter(null);
        Assert.Equal(HeroesMode.FACTIONS_LIST, Mode);

        Click($"Relics  0/{_game.App.Get<GameConfig>().RelicsConfig.Relics.Count()}");
        Assert.Equal(Book.RelicsTab, Book.Tab);
        Click("Back");
        _game.Until(() => Navigation.CurrentElementName == ApplicationFeatures.LOBBY);

        void Filter(string? choice)
        {
            Click("Filter");
            if (choice != null) Click(choice);
            Click("Apply");
        }
    }

    [Fact]
    public void Another_list_begins_at_its_top_and_the_way_back_leads_to_where_the_player_was()
    {
        Open(new() { OpenHeroesMode = HeroesMode.FILTER_HEROES_LIST, CurrentHeroesFilter = new() { SelectedColors = { TileColor.RED, TileColor.BLUE } } });
        _game.Do(() => List().NormalizedPosition = default);
        _game.Run(.5);
        Click("Hagar Redhorn");
        Click("Back");
        Assert.Equal(0, List().NormalizedPosition.Y);
        Click($"Relics  0/{_game.App.Get<GameConfig>().RelicsConfig.Relics.Count()}");
        Assert.Equal(1, List().NormalizedPosition.Y);

        ScrollView List() => _game.Shown<ScrollView>().Last();
    }

    [Fact]
    public void A_family_that_is_complete_sends_its_gift_once()
    {
        _game.OnServer(player => _game.Server.Get<Prizes>().Give(player, [new() { Name = "pavel", Amount = 1 }, new() { Name = "granny-beet", Amount = 1 }], announce: false));
        Open(new() { OpenHeroesMode = HeroesMode.HERO_DETAILS, HeroId = "hagar" });
        Click("Take"); // now the game hears of the others, too
        _game.Do(() => Book.Tab.Open(new()));
        Click("Family gifts");
        Assert.Contains("The Village Fair", _game.Texts());
        var scrolls = State.GameItems.GetAmount("scroll_silver");
        Click("Take");
        _game.Until(() => State.GameItems.GetAmount("scroll_silver") == scrolls + 1);
        _game.Run(.5);
        Assert.DoesNotContain("The Village Fair", _game.Texts());
    }

    [Fact]
    public void All_gifts_for_finds_are_taken_with_one_click()
    {
        Open(new());
        Click("Hero gifts");
        var found = State.HeroesIndex.Count;
        Click("Take all");
        _game.Until(() => State.LexiconRewards.HeroesRewards.Count == found);
        _game.Run(.5);
        Assert.Contains("No gift waits here. Go and find something new!", _game.Texts());
    }

    [Fact]
    public void The_list_of_heroes_leads_to_the_book_and_tells_what_it_is()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => Navigation.CurrentElementName == ApplicationFeatures.HEROES && !Navigation.InTransition);
        _game.Run(.5);
        _game.Click("Lexicon");
        _game.Until(() => _game.Windows.TopModel is FeatureAvailabilityWindow);
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
        _game.Until(() => Navigation.CurrentElementName == ApplicationFeatures.INDEX && !Navigation.InTransition);
        _game.Run(.5);
        Click("Back");
        _game.Until(() => Navigation.CurrentElementName == ApplicationFeatures.HEROES);
    }

    [Fact]
    public void Heroes_change_faster_than_their_figures_load()
    {
        Open(new() { OpenHeroesMode = HeroesMode.HERO_DETAILS, HeroId = "brannoc" });
        for (var i = 0; i < 5; i++) _game.Do(() => Page.Swipe(1));
        var hero = Page.SelectedHero.Id;
        Assert.NotEqual("brannoc", hero);
        _game.Until(() => Page.IsPredicted);
        _game.Run(1);
        Assert.Contains(_game.App.Get<LocalizationManager>().GetText(LocalizationHelper.CreatureName(hero)), _game.Texts());
        Assert.Equal(hero, _game.Shown<PrefabFromBundle>().Single().Figure?.Object.Name);
    }
}
