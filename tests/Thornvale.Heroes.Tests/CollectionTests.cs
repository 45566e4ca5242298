using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Collection;
using Thornvale.Heroes.Details;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A new player looks at his heroes, with the real server.</summary>
public sealed class CollectionTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public CollectionTests()
    {
        Open(null, new(Mode.LIST));
    }

    public void Dispose() => _game.Dispose();

    HeroesScene Scene => _game.App.Get<HeroesScene>();
    HeroesListPanel List => _game.App.Get<HeroesListPanel>();
    HeroesDetailsPanel Details => _game.App.Get<HeroesDetailsPanel>();
    Gamestate State => _game.App.Get<Gamestate>();

    void Open(HeroesSceneParameters? parameters, HeroPlace expected)
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(parameters));
        _game.Until(() => Scene.Place == expected && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
    }

    void GoBack()
    {
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(1);
    }

    [Fact]
    public void Heroes_are_listed_as_the_player_likes_and_opened_one_after_the_other()
    {
        _game.Do(() => List.SortBy(SortHeroesBy.NAME));
        Assert.Equal(["barley", "drizzle", "gloamcat"], List.SortedHeroesIds.Take(3).Select(hero => State.HeroCollection.GetItem(hero)!.CreatureConfigId));

        _game.Click("Barley");
        _game.Until(() => Scene.Place?.Mode == Mode.DETAILS);
        _game.Run(.5);
        Assert.Contains("Barley", _game.Texts());
        _game.Do(() => Details.Swipe(1));
        Assert.Contains("Drizzle", _game.Texts());
        _game.Do(() => Details.Swipe(-2));
        Assert.Equal(List.SortedHeroesIds[^1], Details.HeroId);

        _game.Run(1);
        var figure = _game.Shown<PrefabFromBundle>().Single().Rect;
        var size = figure.Scale;
        for (var i = 0; i < 4; i++) // faster than a figure grows
        {
            _game.Do(() => Details.Swipe(1));
            _game.Run(.05);
        }
        _game.Run(1);
        Assert.Equal(size, figure.Scale);
        GoBack();
        Assert.Equal(Mode.LIST, Scene.Place?.Mode);
    }

    [Fact]
    public void A_hero_can_be_locked_and_found_by_a_link_unless_he_is_gone()
    {
        Open(new() { OpenMode = Mode.DETAILS, HeroId = 3 }, new(Mode.DETAILS, 3));
        _game.Game.Loop.Run(async () => Assert.True((await Details.SetHeroLocked(true)).Success));
        Assert.True(Details.IsLocked);

        var next = List.SortedHeroesIds[1]; // he leaves meanwhile, as those who teach others do
        _game.OnServer(player => player.RemoveItem(s => s.HeroCollection, next));
        _game.Game.Loop.Run(() => Details.SetHeroLocked(false));
        foreach (var _ in State.HeroCollection.Keys)
        {
            _game.Do(() => Details.Swipe(1));
            Assert.NotNull(Details.Hero);
        }
        Assert.Equal(3, Details.HeroId);

        Open(new() { OpenMode = Mode.DETAILS, HeroId = 99 }, new(Mode.LIST));
    }

    [Fact]
    public void A_hero_fills_the_screen_when_he_is_tapped()
    {
        Open(new() { OpenMode = Mode.DETAILS, HeroId = 3 }, new(Mode.DETAILS, 3));
        _game.ClickAt(_game.Shown<SwipeDetector>().Last().Rect.WorldBox.Center);
        _game.Until(() => _game.Panels.ActivePanel is HeroPreviewPanel);
        _game.Run(1);
        Assert.Null(Scene.Place);
        _game.Click("Back");
        _game.Until(() => Scene.Place == new HeroPlace(Mode.DETAILS, 3));

        _game.Run(1);
        _game.Do(() => Scene.ShowHeroPreview(3).Forget());
        _game.Run(.05);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack()); // before he stands there
        _game.Run(1);
        Assert.IsType<HeroesDetailsPanel>(_game.App.Get<RootSceneHelper>().GetActivePanel());
    }

    [Fact]
    public void Heroes_are_put_away_and_called_back_as_far_as_there_is_room()
    {
        _game.Click("Storage");
        _game.Until(() => Scene.Place?.Mode == Mode.STORAGE);
        _game.Run(.5);
        var (storage, ids) = (List.StorageTab, List.SortedHeroesIds.ToArray());
        Assert.Contains("In storage: 0 / 20", _game.Texts());

        _game.Do(() => { foreach (var id in ids.Take(2)) storage.BaseCollection.SelectHero(id); });
        _game.Game.Loop.Run(async () => Assert.True((await storage.ConfirmAction()).Success));
        _game.Run(.5);
        Assert.Equal([1, 1, 0], ids.Take(3).Select(id => State.HeroCollection.GetItem(id)!.StorageIndex));
        Assert.False(storage.BaseCollection.HasSelected || storage.StorageCollection.HasSelected);
        Assert.Contains("In storage: 2 / 20", _game.Texts());

        State.HeroCollection.StorageCapacity = [ids.Length - 1, 20]; // one place is left at home
        _game.Do(() =>
        {
            storage.BaseCollection.SelectHero(ids[2]);
            foreach (var id in ids.Take(2)) storage.StorageCollection.SelectHero(id);
        });
        Assert.Empty(storage.BaseCollection.GetSelected()); // only one side at a time
        Assert.Single(storage.StorageCollection.GetSelected());
        Assert.Contains("There is no place left in your collection.", _game.Texts());
        _game.Game.Loop.Run(async () => Assert.True((await storage.ConfirmAction()).Success));
        _game.Run(.5);
        Assert.Single(State.HeroCollection.GetCreatures(1));

        GoBack();
        Assert.Equal(Mode.LIST, Scene.Place?.Mode);
    }

    [Fact]
    public void More_room_costs_what_the_card_says()
    {
        var (gems, room) = (State.GameItems.GetAmount("gold"), State.HeroCollection.GetCapacity(0));
        _game.Do(() => List.MainCollectionTab.Expand().Forget());
        _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_1));
        _game.Until(() => State.HeroCollection.GetCapacity(0) > room);
        Assert.Equal((room + 10, gems - 20), (State.HeroCollection.GetCapacity(0), State.GameItems.GetAmount("gold")));
        Assert.Equal(room + 10, List.MainCollectionTab.Cards.Count(card => card is OwnHero or FreePlace));
    }
}
