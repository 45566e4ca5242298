using System.Numerics;
using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Effects.FloatingTexts;
using Thornvale.Battles.Effects.Skills;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Units;
using Thornvale.Battles.Units.Icons;
using Thornvale.Battles.Units.Passives;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Tests.Units;

/// <summary>What the views of creatures show when they are told of changes.</summary>
public sealed class CreatureViewTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly CreaturePresentersManager _creatures;
    readonly CreatureBattleState _enemy, _hero;

    public CreatureViewTests()
    {
        _game.Start(new TestMediator());
        _creatures = _game.Get<CreaturePresentersManager>();
        _enemy = _game.Battle.Battlefield.EnemyTeam.AllCreatures()[0];
        _hero = _game.Battle.Battlefield.HeroTeam.AllCreatures()[0];
    }

    public void Dispose() => _game.Dispose();

    HealthChange Hurt(HealthChangeType type, int by, string id = "") =>
        new() { Creature = _enemy, ChangeType = type, RawChangeValue = -by, ChangeValue = -by, ChangeId = id };

    int Shown<T>() where T : Component => _game.Get<FloatingTextInstaller>().Object.GetAllInChildren<T>().Count(text => text.Object.Active);

    [Fact]
    public void What_one_effect_does_in_steps_shows_as_one_number()
    {
        HealthChange[] changes =
        [
            Hurt(HealthChangeType.TIMED_EFFECT, 10, "burn"), Hurt(HealthChangeType.BLOCK_ATTACK, 4),
            Hurt(HealthChangeType.TIMED_EFFECT, 5, "poison"), Hurt(HealthChangeType.TIMED_EFFECT, 7, "burn"),
        ];
        _creatures.UpdateHealth(changes);
        Assert.All(changes, change => Assert.True(change.Consumed));
        Assert.Equal((1, 2), (Shown<SmallFloatingText>(), Shown<TimedEffectFloatingText>()));
        Assert.Contains(_game.Get<FloatingTextInstaller>().Object.GetAllInChildren<Text>(), text => text.Value == "17");
    }

    float Health() => _creatures.GetPresenter(_enemy)!.Object.GetInChildren<ChangePreviewBarPresenter>()!.Value;

    [Fact]
    public void Also_the_last_health_is_seen_to_shrink()
    {
        _creatures.UpdateHealth(Hurt(HealthChangeType.BLOCK_ATTACK, _enemy.Health - _enemy.MaxHealth / 10));
        var before = Health();
        _creatures.UpdateHealth(Hurt(HealthChangeType.BLOCK_ATTACK, _enemy.MaxHealth / 20));
        Assert.InRange(Health(), .1f, before - .02f); // a part of it lies behind the sign of his level
    }

    [Fact]
    public void A_heal_at_the_end_of_a_turn_counts_once()
    {
        var full = Health();
        _creatures.UpdateHealth(Hurt(HealthChangeType.BLOCK_ATTACK, 100));
        Assert.NotEqual(full, Health());
        var heal = new RestoreHealthAction();
        heal.Changes.HealthChanges.Add(Hurt(HealthChangeType.HEAL, -100));
        _game.Battle.Actions.Enqueue(heal);
        _game.Battle.Actions.Enqueue(new EndTurnAction { Attacker = _hero, CreatureQueue = new() { NextCreatures = [_hero] } });
        _game.Run(2);
        Assert.Equal(full, Health());
    }

    [Fact]
    public void Texts_end_by_themselves_and_with_their_creature()
    {
        _creatures.UpdateHealth(Hurt(HealthChangeType.SKILL_ATTACK, 1), Hurt(HealthChangeType.SKILL_ATTACK, 2));
        _game.Run(4);
        Assert.Equal(0, Shown<SmallFloatingText>());
        _creatures.UpdateHealth(Hurt(HealthChangeType.SKILL_ATTACK, 1), Hurt(HealthChangeType.SKILL_ATTACK, 2));
        _creatures.ClearWave(BattleTeam.ENEMIES);
        Assert.Equal(0, Shown<SmallFloatingText>());
    }

    [Fact]
    public void Many_numbers_at_once_cover_neither_the_turn_order_nor_each_other()
    {
        var layer = _game.Get<FloatingTextInstaller>();
        _creatures.GetPresenter(_enemy)!.Object.Rect.AnchoredPosition += new Vector2(0, 250); // as far back as anybody stands
        _creatures.UpdateHealth([.. Enumerable.Range(1, 3).Select(by => Hurt(HealthChangeType.SKILL_ATTACK, by))]);
        _game.Run(.45);
        var places = layer.Object.GetAllInChildren<SmallFloatingText>().Where(text => text.Object.Active && text.Rect.Scale.Y > 0)
            .Select(text => (Low: text.Rect.AnchoredPosition.Y, High: text.Rect.AnchoredPosition.Y + text.Height)).OrderBy(text => text.Low).ToArray();
        Assert.Equal(3, places.Length);
        Assert.All(places, text => Assert.True(text.High <= layer.Ceiling));
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.InRange(pair.Second.Low - pair.First.High, -BaseFloatingText.Rise, BaseFloatingText.Rise));
    }

    [Fact]
    public void Only_mana_that_somebody_gives_is_announced()
    {
        ManaChange Mana(ManaChangeType type, int by) => new() { Creature = _hero, ChangeType = type, ChangeValue = by };
        _creatures.UpdateMana([Mana(ManaChangeType.COLLECT_TILE, 20)], false);
        Assert.Equal(0, Shown<SmallFloatingText>());
        _creatures.UpdateMana([Mana(ManaChangeType.COLLECT_TILE, 20), Mana(ManaChangeType.SKILL, 30), Mana(ManaChangeType.TIMED_EFFECT, -5)], false);
        Assert.Contains(_game.Get<FloatingTextInstaller>().Object.GetAllInChildren<Text>(), text => text.Value == "25");
    }

    [Fact]
    public void An_effect_has_an_icon_until_it_ends()
    {
        var effect = new PlainEffect(_game.App.Get<GameConfig>().TimedEffectsConfig.TimedEffects[0], _hero);
        TimedEffectChange Change(TimedEffectChangeType type) => new() { Creature = _hero, TimedEffect = effect, TurnsLeft = 2, ChangeType = type };
        int Icons() => _creatures.GetPresenter(_hero)!.Object.GetAllInChildren<TimedEffectSmallIcon>().Count;
        _creatures.UpdateTimedEffect(Change(TimedEffectChangeType.NEW));
        _game.Run(.6);
        Assert.Equal((1, 1), (Icons(), Shown<TimedEffectBigIcon>()));
        _creatures.UpdateTimedEffect(Change(TimedEffectChangeType.UPDATE), Change(TimedEffectChangeType.EXPIRED));
        _game.Run(3);
        Assert.Equal((0, 0), (Icons(), Shown<TimedEffectBigIcon>()));
    }

    [Fact]
    public void Many_effects_stand_in_columns_and_close_their_gaps()
    {
        var effects = _game.App.Get<GameConfig>().TimedEffectsConfig.TimedEffects.Take(6).Select(config => new PlainEffect(config, _hero)).ToArray();
        TimedEffectChange[] Changes(TimedEffectChangeType type, int count, int turns = 2) =>
            [.. effects.Take(count).Select(effect => new TimedEffectChange { Creature = _hero, TimedEffect = effect, TurnsLeft = turns, ChangeType = type })];
        int Columns() => _creatures.GetPresenter(_hero)!.Object.GetInChildren<GridGroup>()!.Columns;
        _creatures.UpdateTimedEffect(Changes(TimedEffectChangeType.NEW, 6));
        Assert.Equal(2, Columns());
        _creatures.UpdateTimedEffect(Changes(TimedEffectChangeType.UPDATE, 6, turns: 1)); // before most of them are announced
        _game.Run(5);
        Assert.All(_creatures.GetPresenter(_hero)!.Object.GetAllInChildren<TimedEffectSmallIcon>(), icon => Assert.Equal(1, icon.TurnsLeft));
        _creatures.UpdateTimedEffect(Changes(TimedEffectChangeType.EXPIRED, 3));
        _game.Run(2);
        Assert.Equal((1, 3), (Columns(), _creatures.GetPresenter(_hero)!.Object.GetAllInChildren<TimedEffectSmallIcon>().Count));
    }

    [Theory]
    [InlineData("pvp_rage")]
    [InlineData("raid_boss_rage")]
    public void A_rage_counts_its_turns_and_then_tells_its_strength(string category)
    {
        _game.App.Get<Gamestate>().ActiveFeatures = [Features.DISPLAY_PVP_RAGE_COUNTER];
        var rage = _game.Get<Templates>().Get(category).Instantiate<PassiveEffectsPresenter>(_creatures.GetPresenter(_enemy)!.Object, _game.Get<IInjector>());
        rage.Setup(_enemy, new Rage());
        string[] Shown() =>
            [.. rage.Object.GetAllInChildren<CanvasGroup>().Where(group => group.Alpha > 0).Select(group => group.Object.GetInChildren<Text>()!.Value)];
        Assert.Equal(["3"], Shown());
        foreach (var (timer, power, shown) in new[] { (-2, 0, "2"), (0, .25f, "+25%"), (1, .254f, "+25%"), (2, .5f, "+50%") })
        {
            _game.Do(() =>
                rage.PassiveEffectAction(new RagePassiveEffectAction { Invoker = _enemy, RageTimer = timer, Modificator = power }, default).Forget());
            _game.Run(2);
            Assert.Equal([shown], Shown());
        }
    }

    sealed class Rage : IPassiveEffectModel
    {
        public string Category => "pvp_rage";
        public bool TryResolveValue(string name, out int value) => (value = name == "threshold" ? 3 : 0) > 0;
    }

    [Fact]
    public void An_enemy_can_fall_rise_and_fall_again()
    {
        for (var i = 0; i < 2; i++)
        {
            _creatures.UpdateStatus(new() { Creature = _enemy, Died = true });
            Assert.True(_creatures.IsAnimating());
            _game.Until(() => !_creatures.IsAnimating(), limit: 5);
            _creatures.UpdateStatus(new() { Creature = _enemy, SkillReady = false });
            Assert.False(Figure().Object.Active || _creatures.GetPresenter(_enemy)!.Object.Get<Button>()!.Interactable);
            _creatures.UpdateStatus(new() { Creature = _enemy, Resurrected = true });
            _game.Until(() => !_creatures.IsAnimating(), limit: 5);
            Assert.True(Figure().Object.Active && Figure().Material.IsPlain);
        }
    }

    [Fact]
    public void Whoever_comes_back_to_life_has_the_icons_of_his_abilities_again()
    {
        var battle = _game.Start(new TestMediator(), "battle04.1").Battlefield;
        var (creatures, wolf) = (_game.Get<CreaturePresentersManager>(), battle.EnemyTeam.AllCreatures()[0]);
        int Icons() => creatures.GetPresenter(wolf)!.Object.GetAllInChildren<PassiveEffectElementPresenter>(includeInactive: true).Count;
        Assert.Equal(1, Icons());
        creatures.UpdateStatus(new() { Creature = wolf, Died = true });
        _game.Until(() => Icons() == 0, limit: 5);
        creatures.UpdateStatus(new() { Creature = wolf, Resurrected = true });
        Assert.Equal(1, Icons());
    }

    [Fact]
    public void A_tap_picks_the_enemy_as_target_for_as_long_as_he_lives()
    {
        var (other, targets) = (_game.Battle.Battlefield.EnemyTeam.AllCreatures()[^1], _game.Battle.Battlefield.TargetManager);
        int Marks() => _game.Get<CreatureTurnsQueuePresenter>().Object.GetAllInChildren<Image>().Count(image => image.Object.Name == "target");
        _game.Game.Input.Click(_creatures.GetPresenter(other)!.Object);
        _game.Run(.1);
        Assert.Equal((other, 1), (targets.ManualTarget, Marks()));
        other.Alive = false;
        var actions = new List<IBattleFieldAction>();
        targets.ReevaluateTargets(actions);
        actions.ForEach(_game.Battle.Actions.Enqueue);
        _game.Run(.1);
        Assert.Equal((null, 0), (targets.ManualTarget, Marks()));
    }

    [Fact]
    public void Whoever_is_held_tells_about_himself()
    {
        var dragon = _game.Battle.Battlefield.HeroTeam.Dragon!;
        Assert.Equal(CreatureType.ENEMY, Told(_creatures.GetPosition(_enemy)).CreatureType);
        Assert.Equal(CreatureType.DRAGON, Told(_game.Get<SkillInvokerPositionHelper>().GetAttackPosition(dragon)).CreatureType);
        Assert.Null(_game.Battle.Battlefield.TargetManager.ManualTarget);
    }

    /// <summary>What the window of whoever stands there says; it is closed again.</summary>
    CreatureWindow Told(Vector2 place)
    {
        Hold(place);
        var windows = _game.App.Get<WindowStack>();
        _game.Until(() => windows is { TopModel: not null, TransitionInProgress: false }, limit: 3);
        var window = Assert.IsType<CreatureWindow>(windows.TopModel);
        _game.Do(window.Close);
        _game.Until(() => windows is { TopModel: null, TransitionInProgress: false }, limit: 3);
        return window;
    }

    void Hold(Vector2 place)
    {
        _game.Drag(place, place, release: false);
        _game.Run(.6);
        _game.Game.Input.Up();
    }

    [Fact]
    public void A_titan_tells_how_long_it_can_still_be_fought()
    {
        var (titan, widget) = (_game.App.Get<GuildDetails>().RaidBoss = new(), _game.Get<RaidBossBreakWidget>());
        Assert.False(widget.CanShow);
        titan.EndTimestamp = _game.App.Get<IServerClock>().CurrentServerTime + _game.App.Get<GameConfig>().TitansConfig.NoFightPeriod + 90;
        Assert.True(widget.CanShow);
        _game.Do(widget.Show);
        titan.EndTimestamp -= 60;
        _game.Run(1.5);
        Assert.Matches("2[789]", widget.Object.GetInChildren<Text>()!.PlainValue);
        Assert.False(widget.CanShow);
        _game.Do(widget.Hide);
        Assert.False(widget.Object.Active);
    }

    [Fact]
    public void An_enemy_without_a_figure_gets_a_stand_in()
    {
        _enemy.Creature.AppearanceId = "nobody";
        _creatures.ClearWave(BattleTeam.ENEMIES);
        _creatures.CreateWave(BattleTeam.ENEMIES);
        Assert.NotNull(Figure().Data);
    }

    [Fact]
    public void After_the_beginning_of_the_tutorial_everything_is_in_its_place()
    {
        var root = _game.Game.Scene("BattlefieldScene")!.Scope!.Container.ResolveNamed<SceneObject>("BattlefieldRoot").Rect;
        var (place, scale, hero) = (root.AnchoredPosition, root.Scale, _creatures.GetPosition(_hero));
        _game.Get<StartBattleSequenceContainer>().Get("dragon_tutorial").StartBattle(_game.Get<BattlefieldBoard>(), _creatures, null);
        _game.Run(1);
        Assert.NotEqual(scale, root.Scale);
        _game.Run(5);
        Assert.Equal((place, scale, hero), (root.AnchoredPosition, root.Scale, _creatures.GetPosition(_hero)));
        Assert.True(Figure().Object.Active);
    }

    Figure Figure() => _creatures.GetPresenter(_enemy)!.Object.GetInChildren<Figure>(includeInactive: true)!;

    sealed class PlainEffect(TimedEffectConfig config, SkillInvoker source) : TimedEffect(config, 2, source);
}
