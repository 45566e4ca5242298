using System.Numerics;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>All creatures on the screen. Whoever speaks of a creature speaks to its view through here; a creature without a view is passed over.</summary>
public sealed class CreaturePresentersManager(Templates templates, IInjector injector, [Inject("Enemies")] SceneObject enemies, [Inject("HeroSlots")] SceneObject heroSlots) : IDisposable
{
    readonly Dictionary<CreatureBattleState, CreatureView> _presenters = [];
    readonly Pool<EnemyPresenter> _enemies = new(templates.Get("EnemyPresenter"), enemies, injector);
    readonly Pool<HeroPresenter> _heroes = new(templates.Get("HeroPresenter"), heroSlots, injector);
    CreatureTeam? _heroTeam, _enemyTeam;
    CreatureInputEventHandler? _input;

    public void Setup(CreatureTeam heroTeam, CreatureTeam enemyTeam, CreatureInputEventHandler input) => (_heroTeam, _enemyTeam, _input) = (heroTeam, enemyTeam, input);

    public void Dispose()
    {
        ClearWave(BattleTeam.HEROES);
        ClearWave(BattleTeam.ENEMIES);
    }

    public void CreateWave(BattleTeam team) => CreateWave(team == BattleTeam.HEROES ? _heroTeam! : _enemyTeam!);

    public void CreateWave(CreatureTeam team)
    {
        if (team.TeamType == BattleTeam.HEROES) CreateHeroes(team.AllCreaturesSlots());
        else CreateEnemies(team.AllCreatures());
    }

    void CreateHeroes(IReadOnlyList<CreatureBattleState?> slots)
    {
        for (var slot = 0; slot < Math.Min(slots.Count, heroSlots.Children.Count); slot++)
        {
            if (slots[slot] is not { } creature) continue;
            var view = _heroes.Take(heroSlots.Children[slot]);
            view.Setup(creature, _input);
            view.Object.SetActive(false);
            _presenters[creature] = view;
        }
    }

    void CreateEnemies(IReadOnlyList<CreatureBattleState> creatures)
    {
        var places = EnemyFormations.Arrange(creatures);
        for (var slot = 0; slot < creatures.Count; slot++)
        {
            var view = _enemies.Take(enemies);
            view.Rect.AnchoredPosition = places[slot].Position;
            view.FigureScale = places[slot].Scale;
            view.Setup(creatures[slot], _input);
            view.Object.SetActive(false);
            _presenters[creatures[slot]] = view;
        }
    }

    public void ClearWave(BattleTeam team)
    {
        foreach (var view in Of(team))
        {
            _presenters.Remove(view.Creature);
            if (view is EnemyPresenter enemy) _enemies.Return(enemy);
            else _heroes.Return((HeroPresenter)view);
        }
    }

    public Sequence SpawnCreatures(BattleTeam team, string animationId)
    {
        var sequence = new Sequence();
        foreach (var view in Of(team)) sequence.Insert(0, view.Spawn());
        return sequence;
    }

    public ICreaturePresenter? GetPresenter(CreatureBattleState? creature) => creature == null ? null : _presenters.GetValueOrDefault(creature);
    public Vector2 GetPosition(CreatureBattleState creature) => GetPresenter(creature)?.GetPosition() ?? default;
    public Vector2 GetStartAttackPosition(CreatureBattleState creature) => GetPresenter(creature)?.GetStartAttackPosition() ?? default;
    public bool IsAnimating() => _presenters.Values.Any(view => view.IsAnimating);

    public void StartTurn(BattleTeam currentTeam)
    {
        foreach (var view in _presenters.Values) view.StartTurn(currentTeam);
    }

    public void EndTurn(BattleTeam currentTeam)
    {
        foreach (var view in _presenters.Values) view.EndTurn(currentTeam);
    }

    public Tween? StartRound(CreatureBattleState creature) => GetPresenter(creature)?.StartRound();
    public Tween? EndRound(CreatureBattleState creature) => GetPresenter(creature)?.EndRound();
    public Tween? LoadAttack(CreatureBattleState creature) => GetPresenter(creature)?.LoadAttack();
    public Tween? SkillActivated(CreatureBattleState creature, string iconId) => GetPresenter(creature)?.SkillActivated(iconId);
    public Tween AttackedAnimation(CreatureBattleState creature, bool notifyNeighbours) => GetPresenter(creature)?.AttackedAnimation() ?? new Sequence();
    public void UpdateSkipped(CreatureBattleState creature) => GetPresenter(creature)?.UpdateSkipped();

    /// <param name="selectableCreatures">Nothing ends the selection.</param>
    public void SelectionModeChange(IReadOnlyList<CreatureBattleState>? selectableCreatures)
    {
        foreach (var view in _presenters.Values) view.SelectionModeChange(selectableCreatures?.Contains(view.Creature) == true);
    }

    public void UpdateIcons()
    {
        foreach (var view in _presenters.Values) view.UpdateIcons();
    }

    public void UpdateHealth(params IEnumerable<HealthChange> changes) => Update(changes, (view, own) => view.UpdateHealth(own));
    public void UpdateMana(IEnumerable<ManaChange> changes, bool instant) => Update(changes, (view, own) => view.UpdateMana(own, instant));
    public void UpdateTimedEffect(params IEnumerable<TimedEffectChange> changes) => Update(changes, (view, own) => view.UpdateTimedEffect(own));
    public void UpdateShield(ShieldChange change) => Update([change], (view, own) => view.UpdateShield(own[0]));
    public void UpdateStatus(StatusChange change) => Update([change], (view, own) => view.UpdateStatus(own[0]));

    /// <summary>Each creature gets its changes at once and in their order.</summary>
    void Update<T>(IEnumerable<T> changes, Action<ICreaturePresenter, IReadOnlyList<T>> update) where T : CreatureChange
    {
        foreach (var own in changes.GroupBy(change => change.Creature).ToArray())
        {
            foreach (var change in own) change.Consumed = true;
            if (GetPresenter(own.Key) is { } view) update(view, [.. own]);
        }
    }

    CreatureView[] Of(BattleTeam team) => [.. _presenters.Values.Where(view => view.Creature.Team == team)];
}
