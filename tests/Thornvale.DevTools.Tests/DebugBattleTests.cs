using Thornvale.Battles.Summary;
using Thornvale.Battles.Window;
using Thornvale.Battles.Window.Windows;

namespace Thornvale.DevTools.Tests;

/// <summary>A developer puts battles together.</summary>
public sealed class DebugBattleTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("thornvale-debug-");
    readonly RunningGame _game;

    public DebugBattleTests()
    {
        _game = new(online: true, developer: new(true, _folder.FullName));
        Open();
    }

    public void Dispose()
    {
        _game.Dispose();
        _folder.Delete(recursive: true);
    }

    DebugBattleTeamInfoPanel SetUp => (DebugBattleTeamInfoPanel)_game.Panels.ActivePanel!;

    void Open()
    {
        _game.Game.Input.KeyDown(new(Key.F1));
        _game.Run(.5);
        _game.Click("Battles");
        _game.Game.Input.KeyDown(new(Key.F1));
        Reach<DebugBattleTeamInfoPanel>();
    }

    void Reach<T>()
    {
        _game.Until(() => _game.Panels.ActivePanel is T && !_game.App.Get<NavigationManager>().InTransition, limit: 300);
        _game.Run(1);
    }

    IEnumerable<int> IdsOf(params string[] creatures) =>
        creatures.Select(id => _game.App.Get<DebugBattleMode>().Editing.Heroes.GetCreatures().First(creature => creature.CreatureConfigId == id).Id);

    /// <summary>Gives a creature a skill that makes whoever it hits burn.</summary>
    void GiveSkill(DebugPlace place)
    {
        _game.Do(() => SetUp.EditCreature(place).Forget());
        Reach<DebugCreatureEditPanel>();
        _game.Click("Edit skill");
        _game.Run(1);
        var window = Assert.IsType<DebugEditHeroSkillsWindow>(_game.Windows.TopModel);
        _game.Do(() => window.Change(new(SkillType.TIME_EFFECT, SkillScope.DEFENDER_ALL, "burn", 1)));
        _game.Click("Save");
        _game.Run(1);
        _game.Click("Ready");
        Reach<DebugBattleTeamInfoPanel>();
    }

    [Fact]
    public void What_a_developer_has_made_fights_after_a_restart_too()
    {
        var owned = _game.App.Get<Gamestate>().HeroCollection.Keys;
        _game.Click("Random"); // the heroes
        _game.Click("Add wave");
        _game.Run(.5);
        _game.Click("Random"); // the wave
        Assert.Equal(5, SetUp.PlayerHeroes.Select(hero => hero!.CreatureConfigId).Distinct().Count());
        // Some who do nothing unexpected.
        SetUp.Team.Heroes = [.. IdsOf("hagar", "moss-maiden", "drizzle", "barley", "gloamcat")];
        SetUp.Setup.Waves[0] = [.. IdsOf(Enumerable.Repeat("bramble-raider", 5).ToArray())];
        GiveSkill(new(null, 2));
        GiveSkill(new(0, 4));
        _game.Click("Save");

        _game.Reopen();
        Open();
        _game.Click("Load");
        _game.Run(1);
        Assert.All([SetUp.PlayerHeroes[2]!, SetUp.Waves[0][4]!], creature => Assert.StartsWith("debug_config_", creature.SkillConfigId));
        _game.Click("Without watching");
        _game.Click("Fight");
        Reach<BattleSummaryPanel>();
        _game.Click("Edit team");
        Reach<DebugBattleTeamInfoPanel>();
        Assert.StartsWith("debug_config_", SetUp.PlayerHeroes[2]!.SkillConfigId);

        _game.Click("Without watching");
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        var caster = ((GenericBattlefieldPanel)_game.Panels.ActivePanel!).Battlefield.HeroTeam.AllCreatures()[2];
        Assert.Equal("burn", Assert.IsType<TimedEffectSkillConfig>(caster.Skill!.Config).TimeEffectId);
        _game.Click("Cheats");
        _game.Click("Mana"); // of all heroes
        _game.Click("Close");
        _game.Run(1);
        _game.Do(() => ((GenericBattlefieldPanel)_game.Panels.ActivePanel!).SelectCreature(caster));
        _game.Until(() => caster.Mana < 100); // and the screen finds words for what he does
        _game.Run(4);

        _game.Click("Cheats");
        _game.Click("Kill"); // all heroes
        _game.Until(() => _game.Windows.TopModel is ResumeAfterDefeatWindow);
        _game.Run(1);
        _game.Do(() => ((ResumeAfterDefeatWindow)_game.Windows.TopModel!).Revive().Forget()); // nobody has to be paid
        _game.Until(() => caster.Alive);
        Assert.Equal(owned, _game.App.Get<Gamestate>().HeroCollection.Keys);
        Assert.DoesNotContain(_game.App.Get<Gamestate>().Teams.Teams, team => team.Name == "DEBUG");
    }

    [Fact]
    public void A_titan_comes_alone()
    {
        _game.Click("Random");
        _game.Do(() => SetUp.AddNewEnemyWave());
        _game.Do(() => SetUp.SetCurrentBattleType(BattleType.TITAN));
        Assert.False(SetUp.CanAddNewEnemyWave);
        _game.Do(() => SetUp.EditTitan().Forget());
        Reach<DebugBattleTitanEditPanel>();
        _game.Click("Ignarok");
        _game.Click("Ready");
        Reach<DebugBattleTeamInfoPanel>();
        Assert.False(SetUp.CanAddNewEnemyWave);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _game.Click("Cheats");
        _game.Run(.5);
        _game.Click("Win");
        _game.Until(() => _game.Panels.ActivePanel is Battles.Outcome.BattleResultPanel);
        _game.Run(4);
        _game.ClickAt(new(540, 960));
        Reach<BattleSummaryPanel>();
        _game.Click("Onward");
        Reach<DebugBattleTeamInfoPanel>();
        _game.Do(() => SetUp.SetCurrentBattleType(BattleType.HEX_MAP));
        Assert.Empty(SetUp.Waves);

        _game.Do(SetUp.AddNewEnemyWave);
        _game.Do(() => SetUp.RandomEnemyTeam(0));
        _game.Click("Without watching");
        _game.Click("Fight");
        Reach<BattleSummaryPanel>();
        Assert.DoesNotContain(_game.Texts(), text => text.StartsWith("The dragon dealt", StringComparison.Ordinal)); // that is for titans
    }
}
