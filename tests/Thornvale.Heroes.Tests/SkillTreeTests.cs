using Thornvale.Client.Contracts.Heroes;
using Thornvale.Heroes.Growth.Awakening;
using Thornvale.Heroes.Growth.Feeding;
using Thornvale.Heroes.Growth.SkillTrees;
using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A hero awakens, and grows in his skill trees, with the real server.</summary>
public sealed class SkillTreeTests : IDisposable
{
    const int HeroId = 3;
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    HeroesScene Scene => _game.App.Get<HeroesScene>();
    HeroesSkillTreeTab Tab => _game.App.Get<HeroesSkillTreeTab>();
    Gamestate State => _game.App.Get<Gamestate>();
    Creature Hero => State.HeroCollection.GetItem(HeroId)!;
    int Seeds => State.GameItems.GetAmount(SkillTreeRules.Material);

    /// <summary>Opens a page of a hero with so many stars and awakenings, for a rich player.</summary>
    void Open(Mode mode, int ascension, int awakening)
    {
        _game.OnServer(player =>
        {
            var hero = player.ChangeItem(s => s.HeroCollection, HeroId);
            (hero.Ascension, hero.Awakening) = (ascension, awakening);
            foreach (var item in (string[])[SkillTreeRules.Material, $"stardust_{hero.Color}_small".ToLowerInvariant(), "moondust_small"])
                player.Change(s => s.GameItems).Add(item, 200);
        });
        _game.Game.Loop.Run(() => _game.App.Get<CreatureLockMessage>().SendAsync(new() { Id = HeroId })); // whatever is asked, the game hears of it
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(new HeroesSceneParameters { OpenMode = Mode.DETAILS, HeroId = HeroId }));
        _game.Until(() => Scene.Place?.Mode == Mode.DETAILS && !_game.App.Get<NavigationManager>().InTransition);
        _game.Do(() => Scene.Open(new(mode, HeroId)).Forget());
        _game.Until(() => Scene.Place?.Mode == mode);
        _game.Run(1);
    }

    void Answer(ConfirmWindow2.ActionType answer)
    {
        _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(answer));
        _game.Run(2);
    }

    void Upgrade() => _game.Do(() => Tab.UpgradeMainStatAsync().Forget());

    [Fact]
    public void A_tree_grows_one_step_at_a_time_and_celebrates_blood_stars()
    {
        Open(Mode.SKILL_TREE, ascension: 1, awakening: 0);
        _game.Click("Upgrade");
        _game.Click("Upgrade"); // a second click pays nothing
        _game.Until(() => _game.Windows.TopModel is GenericContentWindow);
        _game.Do(() => ((GenericContentWindow)_game.Windows.TopModel!).Checked = true);
        Answer(ConfirmWindow2.ActionType.OPTION_2);
        Assert.Equal((1, 197), (Tab.CurrentSelectedSkillTree!.CurrentStatLevel, Seeds));
        _game.Do(() =>
        {
            Tab.UpgradeMainStatAsync().Forget();
            _game.Game.Input.Click(_game.Shown<SkillTreeMainStatButtonPresenter>().Last().Object); // too late
        });
        _game.Run(2);
        Assert.Equal(2, Tab.CurrentSelectedSkillTree!.CurrentStatLevel);

        while (Seeds > 155)
        {
            Upgrade(); // nobody asks again
            _game.Run(2);
        }
        Upgrade(); // the next one would earn a blood star, and he has never been awake
        _game.Until(() => _game.Windows.TopModel is GenericContentWindow { Content: HeroStep { Then.Awakening: 1 } });
        Answer(ConfirmWindow2.ActionType.DEFAULT_CLOSE);

        _game.OnServer(player => player.ChangeItem(s => s.HeroCollection, HeroId).Awakening = 1);
        _game.Game.Loop.Run(() => _game.App.Get<CreatureLockMessage>().SendAsync(new() { Id = HeroId }));
        Upgrade();
        _game.Until(() => _game.Texts().Contains("A blood star!"));
        _game.Until(() => Scene.Place?.Mode == Mode.SKILL_TREE); // it leads back by itself
        _game.Run(1);
        Assert.Equal(1, Hero.BloodStars);
        Assert.Contains("Health has grown!", _game.Texts());

        _game.Do(() => Tab.ResetPointsAsync().Forget());
        Answer(ConfirmWindow2.ActionType.OPTION_2);
        Assert.Equal((200, 0, 0), (Seeds, Hero.BloodStars, Tab.CurrentSelectedSkillTree!.CurrentStatLevel));
    }

    [Fact]
    public void Those_who_are_like_a_hero_leave_him_seeds()
    {
        _game.OnServer(player => _game.Server.Get<HeroRecords>().Add(player, "hagar"));
        Open(Mode.SACRIFICE_DUPLICATE_HEROES, ascension: 1, awakening: 0);
        var (seeds, tab) = (Seeds, _game.App.Get<SacrificeHeroesTab>());
        var twin = Assert.IsType<HeroOffering>(Assert.Single(tab.Offerings));
        _game.Do(() => State.HeroCollection.GetItem(twin.HeroId)!.Level = 20);
        _game.Do(() => tab.Toggle(twin).Forget());
        Assert.Contains("Well grown", _game.Texts()); // seeds don't grow with his level
        Answer(ConfirmWindow2.ActionType.OPTION_2);
        _game.Click("Say farewell");
        _game.Run(2);
        Assert.Equal((seeds + 10, false, 0), (Seeds, State.HeroCollection.ContainsKey(twin.HeroId), tab.Picked.Count));
        Assert.Contains("You have nobody and nothing for this now.", _game.Texts());
    }

    [Fact]
    public void An_awakening_is_celebrated_and_summed_up_until_a_star_is_missing()
    {
        Open(Mode.AWAKENING, ascension: 2, awakening: 0);
        _game.Click("Awaken");
        _game.Game.Input.GoBack(); // too late
        _game.Until(() => _game.Texts().Contains("Wide awake!"));
        _game.Lag = 1.5;
        _game.Click("Go on");
        _game.Until(() => Scene.Place?.Mode == Mode.AWAKENING);
        _game.Run(.5);
        _game.Click("Awaken"); // before the server has told what the first step gave
        _game.Until(() => _game.Texts().Contains("Wide awake!"));
        Assert.Null(_game.Windows.TopModel);
        _game.Click("Go on");
        _game.Until(() => _game.Windows.TopModel is HeroesAwakeningSummaryWindow { Bonuses.Count: 3 });
        Assert.Equal((2, 140), (Hero.Awakening, State.GameItems.GetAmount("stardust_red_small")));
        _game.Do(((HeroesAwakeningSummaryWindow)_game.Windows.TopModel!).Close);
        _game.Run(1);
        Assert.Contains("Ascend first", _game.Texts());
    }

    [Fact]
    public void Missing_dust_is_made_in_the_mixer_from_where_the_way_leads_back()
    {
        Open(Mode.AWAKENING, ascension: 1, awakening: 0);
        _game.Do(() => _game.App.Get<HeroesAwakeningPanel>().OnIngredientClick(new() { Name = "moondust_small" }));
        _game.Until(() => _game.Windows.TopModel is MissingElementWindow);
        var window = (MissingElementWindow)_game.Windows.TopModel!;
        Assert.Equal(["feature_mixer", "realm_moondust"], window.Links.Select(link => link.Picture));
        _game.Do(() => window.Follow(window.Links[0]));
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.MIXERS });
        _game.Run(1);
        Assert.Contains("Other colour", _game.Texts());
        _game.Click("Back");
        _game.Until(() => Scene.Place is { Mode: Mode.AWAKENING, HeroId: HeroId });
    }
}
