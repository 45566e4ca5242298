using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Resources;
using static Thornvale.Client.Contracts.Market.MixersFeatureParameters.Type;

namespace Thornvale.Shop.Tests.Mixers;

public sealed class MixerTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    MixerPanel Panel => (MixerPanel)_game.App.Get<RootPanel>().DefaultPanel.ActivePanel!;
    int Owned(string item) => _game.App.Get<Gamestate>().GameItems.GetAmount(item);
    bool CanMix => Panel.BottomBar.ActionButtons[0].Config.Enabled;

    void OnServer(params (string Item, int Amount)[] changes) => _game.OnServer(player =>
    {
        foreach (var (item, amount) in changes) player.Change(state => state.GameItems).Add(item, amount);
    });

    void Enter(MixersFeatureParameters? parameters)
    {
        _game.HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.MIXERS, parameters).Forget());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.MIXERS });
        _game.Run(1);
    }

    [Fact]
    public void Every_thing_that_can_be_chosen_has_its_recipe_and_what_is_needed_is_chosen()
    {
        var recipes = _game.App.Get<GameConfig>().MixersConfig;
        var known = MixerTable.All.SelectMany(table => table.Categories).SelectMany(category => category.Items).Where(item => item.MixId.Length > 0).Select(item => item.MixId);
        Assert.Equal(recipes.Select(recipe => recipe.MixId).Order(), known.Order());

        foreach (var (type, needed, tab, recipe) in new[]
        {
            (DUST_SIZE, "stardust_blue_big", 0, "stardust_blue_medium_to_big"),
            (DUST_SIZE, "stardust_blue_small", 0, "stardust_red_small_to_medium"), // nothing there makes it
            (DUST_RAINBOW, "moondust_medium", 1, "rainbow_medium_to_moondust"),
            (DRAGON_FOOD, "meat_3", 1, "meat_2_to_3"),
            (DRAGON_FOOD, "", 0, "fruit_1_to_2"),
        })
        {
            var panel = _game.App.Get<Func<MixersFeatureParameters, MixerPanel>>()(new(type, needed));
            Assert.Equal((tab, recipe), (panel.TabBar.CurrentTab, panel.Recipe.MixId));
        }
    }

    [Fact]
    public void Dust_is_stirred_in_batches_as_long_as_there_is_enough_of_everything()
    {
        OnServer(("stardust_red_small", 29), ("stardust_rainbow_small", 3));
        Enter(new(DUST_SIZE));
        Assert.Equal((5, "5/25"), (Panel.MaxBatches, _game.Texts().First(text => text.Contains('/'))));
        _game.Click("Max");
        _game.Run(.1);
        OnServer(("stardust_red_small", -14));
        _game.HearNews();
        Assert.Equal((3, 3), (Panel.MaxBatches, Panel.Batches.CurrentValue));
        var coins = Owned("coin");
        _game.Click("Stir");
        _game.Run(3);
        Assert.Equal((0, 3, coins - 3 * 100), (Owned("stardust_red_small"), Owned("stardust_red_medium"), Owned("coin")));
        Assert.Equal((1, false), (Panel.Batches.CurrentValue, CanMix));
        _game.Click("Stir");
        _game.Run(.5);
        Assert.Contains("Nothing can be made of that.", _game.Texts());

        _game.Click("Other colour");
        _game.Run(.5);
        Assert.Equal(("rainbow_small_to_red", true), (Panel.Recipe.MixId, CanMix));
        OnServer(("coin", -Owned("coin")));
        _game.Click("Stir"); // the game has not heard of it yet
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel); // and tells what the server says
        _game.Game.Loop.Run(() => _game.Windows.Clear());
        Assert.Equal(3, Owned("stardust_rainbow_small"));
        _game.HearNews();
        Assert.False(CanMix);
        _game.Click("Stir");
        _game.Run(1);
        Assert.IsType<GenericContentWindow>(_game.Windows.TopModel); // where coins are to be had
    }

    [Fact]
    public void Without_a_wish_dragon_food_is_cooked_under_the_bar_that_counts_it()
    {
        Enter(null);
        var (overlays, bar) = (_game.App.Get<ConditionalPanelManager>(), _game.App.Get<DragonResourcesTopBar>());
        Assert.Equal("fruit_1_to_2", Panel.Recipe.MixId);
        Assert.True(overlays.IsVisible(bar) && !overlays.IsVisible(_game.App.Get<CurrencyPanel2>()));
        _game.Do(() => Panel.SelectItem(4));
        Assert.Equal("fruit_1_to_2", Panel.Recipe.MixId); // nothing is better than the best
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => !overlays.IsVisible(bar));
    }
}
