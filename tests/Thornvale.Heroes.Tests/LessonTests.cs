using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Growth.Ascension;
using Thornvale.Heroes.Growth.Feeding;
using Thornvale.Heroes.Growth.LevelUp;
using Thornvale.Heroes.Growth.Skills;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A hero learns from others, with the real server.</summary>
public sealed class LessonTests : IDisposable
{
    const int HeroId = 3;
    readonly RunningGame _game = new(online: true);

    public LessonTests()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(new() { OpenMode = Mode.LEVEL_UP, HeroId = HeroId }));
        _game.Until(() => _game.App.Get<HeroesScene>().Place == new HeroPlace(Mode.LEVEL_UP, HeroId) && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(1);
        _game.Do(() =>
        {
            State.Teams.SetTeams([new()]); // who is in it may not leave unasked
            foreach (var hero in State.HeroCollection.AllItemsEnumerable)
                (hero.CreatureConfigId, hero.Rarity) = (State.HeroCollection.GetItem(HeroId)!.CreatureConfigId, CreatureRarity.COMMON); // nor who is hard to replace
        });
    }

    public void Dispose() => _game.Dispose();

    HeroesLevelUpTab Tab => _game.App.Get<HeroesLevelUpTab>();
    Gamestate State => _game.App.Get<Gamestate>();

    [Fact]
    public void What_the_newest_choice_teaches_is_foretold_paid_and_shown()
    {
        var (coins, hero, teachers) = (State.GameItems.GetAmount("coin"), State.HeroCollection.GetItem(HeroId)!, Tab.Offerings.OfType<HeroOffering>().ToArray());
        _game.Do(() =>
        {
            foreach (var teacher in teachers.Take(3)) Tab.Toggle(teacher).Forget();
            Tab.Toggle(teachers[0]).Forget(); // he may stay
        });
        Assert.Equal(0, Tab.Cost); // nobody has answered yet
        _game.Until(() => Tab.Predicted != null);
        Assert.Equal((200, 2), (Tab.Cost, Tab.Picked.Count));
        var (predicted, before) = (Tab.Predicted!, hero.Level);

        _game.Click("Take the lesson");
        _game.Game.Input.Click(_game.Shown<GridCollectionHeroCard>().First().Object); // too late
        Assert.Equal(2, Tab.Picked.Count);
        _game.Until(() => _game.Windows.TopModel is HeroUpgradeWindow);
        _game.Until(() => _game.Texts().Contains("Much better"));
        hero = State.HeroCollection.GetItem(HeroId)!;
        Assert.Equal((predicted.Level, predicted.Health, coins - 200, true), (hero.Level, hero.Health, State.GameItems.GetAmount("coin"), hero.Level > before));
        Assert.Equal((true, false), (State.HeroCollection.ContainsKey(teachers[0].HeroId), State.HeroCollection.ContainsKey(teachers[1].HeroId)));
        Assert.Empty(Tab.Picked);
    }

    [Fact]
    public void Whoever_is_chosen_stays_so_while_the_player_reads_the_help_but_not_when_he_goes_elsewhere()
    {
        var scene = _game.App.Get<HeroesScene>();
        _game.Do(() => Tab.Toggle(Tab.Offerings.OfType<HeroOffering>().First()).Forget());
        Go(() => _game.App.Get<WebViewHelp>().OpenHelp(WebViewHelpContent.HEROES));
        Assert.DoesNotContain("Take the lesson", _game.Texts());
        Go(_game.App.Get<ApplicationNavigation>().GoBack);
        Assert.Contains("Take the lesson", _game.Texts());
        Assert.Single(Tab.Picked);
        Go(() => scene.OpenListAsync().Forget());
        Go(() => scene.Open(new(Mode.LEVEL_UP, HeroId)).Forget());
        Assert.Empty(Tab.Picked);

        void Go(Action go)
        {
            _game.Do(go);
            _game.Run(1);
        }
    }

    [Theory, InlineData(Mode.LEVEL_UP), InlineData(Mode.DETAILS), InlineData(Mode.LIST)]
    public void A_late_answer_does_not_disturb_the_next_page(Mode page)
    {
        var (before, next) = (State.HeroCollection.GetItem(HeroId)!.Level, State.HeroCollection.AllItems.First(hero => hero.Id != HeroId).Id);
        _game.Do(() => Tab.Toggle(Tab.Offerings.OfType<HeroOffering>().Last(teacher => teacher.HeroId != next)).Forget());
        _game.Until(() => Tab.Cost > 0);
        _game.Do(() =>
        {
            Tab.Confirm().Forget();
            _game.App.Get<HeroesScene>().Open(new(page, page == Mode.LIST ? 0 : next)).Forget();
            if (page == Mode.LEVEL_UP) Tab.Toggle(Tab.Offerings.OfType<HeroOffering>().First(teacher => teacher.HeroId != HeroId)).Forget();
        });
        _game.Until(() => State.HeroCollection.GetItem(HeroId)!.Level > before);
        _game.Run(1);
        Assert.Equal((page == Mode.LEVEL_UP ? 1 : 0, null), (Tab.Picked.Count, _game.Windows.TopModel));
    }

    [Fact]
    public void A_lesson_leads_from_a_card_to_the_new_level()
    {
        var (highlighter, clicks) = (_game.App.Get<ObjectHighlighter2>(), 0);
        var (first, second) = (Tab.Offerings.OfType<HeroOffering>().First(), Tab.Offerings.OfType<HeroOffering>().Last());
        Tab.OnCardClicked = () => clicks++;
        Tab.OnOpenLevelUpWindow = window =>
        {
            window.TutorialMode = true;
            Tab.HighlightNone();
        };
        _game.Do(() => Tab.HighlightCard(second.HeroId));
        _game.Run(.1);
        Assert.Contains(highlighter.GetHighlightedObjects(), lifted => lifted.Get<GridCollectionHeroCard>() != null);
        foreach (var teacher in (Offering[])[second, first]) _game.Do(() => Tab.Toggle(teacher).Forget());
        _game.Do(Tab.HighlightActionButton);
        _game.Until(() => Tab.Cost > 0);
        Assert.Equal(2, clicks);
        _game.Click("Take the lesson");
        _game.Until(() => _game.Texts().Contains("Much better"));
        Assert.NotNull(Assert.Single(highlighter.GetHighlightedObjects()).Get<ActionButton>());
    }

    [Fact]
    public void A_book_raises_a_skill_once_the_player_has_heard_of_chance()
    {
        _game.OnServer(player => player.Change(s => s.GameItems).Add("skillbook_common", 1));
        _game.Do(() => _game.App.Get<HeroesScene>().Open(new(Mode.SKILLS_LEVEL_UP, HeroId)).Forget());
        _game.Game.Loop.Run(() => _game.App.Get<CreatureLockMessage>().SendAsync(new() { Id = HeroId }));
        var tab = _game.App.Get<HeroesSkillsLevelUpTab>();
        _game.Until(() => tab.Offerings.Count > 0);
        _game.Run(1);
        _game.Do(() => tab.Toggle(tab.Offerings.OfType<ItemOffering>().Single()).Forget());
        _game.Click("Practise");
        _game.Until(() => _game.Texts().Contains("Which skill?"));
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_1));
        _game.Until(() => _game.Texts().Contains("Well practised!"));
        var hero = State.HeroCollection.GetItem(HeroId)!;
        Assert.Equal(1, hero.SkillLevel + hero.PassiveSkillLevel);
    }

    [Fact]
    public void Who_can_learn_nothing_more_reads_so()
    {
        _game.OnServer(player =>
        {
            var hero = player.ChangeItem(s => s.HeroCollection, HeroId);
            (hero.SkillLevel, hero.PassiveSkillLevel) = (4, 4);
        });
        _game.Game.Loop.Run(() => _game.App.Get<CreatureLockMessage>().SendAsync(new() { Id = HeroId }));
        _game.Do(() => _game.App.Get<HeroesScene>().Open(new(Mode.SKILLS_LEVEL_UP, HeroId)).Forget());
        _game.Until(() => _game.Texts().Contains("Both skills are at their best. This hero could write a book."));
    }

    [Theory]
    [InlineData("One of your team")]
    [InlineData("Well grown")]
    [InlineData("Hard to replace")]
    [InlineData("The last one")]
    public void Whoever_would_be_missed_goes_only_when_the_player_is_sure(string question)
    {
        var teacher = Tab.Offerings.OfType<HeroOffering>().First();
        var hero = State.HeroCollection.GetItem(teacher.HeroId)!;
        _game.Do(() =>
        {
            if (question == "One of your team") State.Teams.SetTeams([new() { Heroes = [teacher.HeroId], IsUsedLast = true }]);
            if (question == "Well grown") hero.Awakening = 1;
            if (question == "Hard to replace") hero.Rarity = CreatureRarity.RARE;
            if (question == "The last one")
                hero.CreatureConfigId = _game.App.Get<GameConfig>().CreaturesConfig.Creatures.First(other => other.CreatureConfigId != hero.CreatureConfigId).CreatureConfigId;
        });
        foreach (var answer in (ConfirmWindow2.ActionType[])[ConfirmWindow2.ActionType.OPTION_1, ConfirmWindow2.ActionType.OPTION_2])
        {
            Assert.Empty(Tab.Picked);
            _game.Do(() => Tab.Toggle(teacher).Forget());
            _game.Until(() => _game.Texts().Contains(question));
            _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(answer));
            _game.Until(() => _game.Windows.TopModel == null);
            _game.Run(.5);
        }
        Assert.Equal([teacher], Tab.Picked);
    }

    [Fact]
    public void Potions_come_first_with_one_card_for_all_then_the_weakest()
    {
        var potion = _game.App.Get<GameConfig>().ExperienceConfig.GetAllAvailable().First().Name;
        _game.Do(() =>
        {
            State.GameItems.Add(potion, 2 - State.GameItems.GetAmount(potion));
            Tab.HighlightNone();
            Tab.Initialize(new(Mode.LEVEL_UP, HeroId));
        });
        int[] Powers() => [.. Tab.Offerings.OfType<HeroOffering>().Select(offering => State.HeroCollection.GetItem(offering.HeroId)!.Power)];
        Assert.Equal(Powers().Order(), Powers());
        foreach (var left in (int[])[1, 0, 1])
        {
            _game.Do(() => Tab.Toggle(Tab.Offerings[0]).Forget());
            Assert.Equal((left, 2 - left), (Tab.AmountLeft(potion), Tab.Picked.Count));
        }
        _game.Do(() => Tab.SortBy(SortHeroesBy.POWER));
        Assert.Equal(Powers().OrderDescending(), Powers());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Another_star_is_celebrated_and_summed_up_for_those_who_stay(bool leaves)
    {
        _game.OnServer(player =>
        {
            var hero = player.ChangeItem(s => s.HeroCollection, HeroId);
            hero.Level = 10;
            player.Change(s => s.GameItems).Add("cheese", 1);
        });
        _game.Game.Loop.Run(() => _game.App.Get<CreatureLockMessage>().SendAsync(new() { Id = HeroId }));
        Assert.True(Tab.IsComplete);
        var tab = _game.App.Get<HeroesAscensionTab>();
        _game.Do(() => _game.App.Get<HeroesScene>().OpenAdvancedDetailsAsync(HeroId).Forget());
        _game.Until(() => _game.App.Get<HeroesScene>().Place?.Mode == Mode.ASCENSION);
        _game.Run(1);
        _game.Do(() => tab.Toggle(tab.Offerings.OfType<ItemOffering>().Single()).Forget());
        _game.Until(() => tab.Predicted?.Ascension == 2);
        _game.Click("Win the star");
        if (leaves)
        {
            _game.Until(() => _game.Texts().Contains("Go on"));
            _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenLobby());
            _game.Run(12);
            Assert.Null(_game.Windows.TopModel);
            _game.Do(() => _game.App.Get<HeroesScene>().Celebrate(new(State.HeroCollection.GetItem(HeroId)!, HeroCelebration.Occasion.ASCENSION)).Forget());
            _game.Run(1); // that answer was late
            Assert.DoesNotContain("Go on", _game.Texts());
            return;
        }
        _game.Until(() => _game.Windows.TopModel is HeroUpgradeWindow { IsAscension: true });
        Assert.Equal(2, State.HeroCollection.GetItem(HeroId)!.Ascension);
    }
}
