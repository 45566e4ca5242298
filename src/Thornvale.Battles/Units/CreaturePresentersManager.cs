using System.Numerics;
using Thornvale.Battles.Units.Enemies;
using Thornvale.Battles.Units.Heroes;

namespace Thornvale.Battles.Units;

/// <summary>All creatures on the screen. Whoever speaks of a creature speaks to its view through here; a creature without a view is passed over.</summary>
public sealed partial class CreaturePresentersManager(
    Pool<HeroPresenter> heroesPool,
    Pool<EnemyPresenter> enemiesPool,
    EnemyFormationsConfig enemyFormationsConfig,
    Templates templates,
    [Inject("Enemies")] SceneObject enemies,
    [Inject("HeroSlots")] SceneObject heroesSlots,
    [Inject("HeroSlots")] CanvasGroup heroesBackgroundCanvasGroup) : IDisposable
{
    /// <summary>From the middle of the heroes' row, which ends at the dragon, to that of the board.</summary>
    const float ToBoard = 31;

    readonly Dictionary<CreatureBattleState, CreatureView> _presenters = [];
    readonly float _neutralPosition = heroesSlots.Rect.AnchoredPosition.Y, _left = heroesSlots.Rect.AnchoredPosition.X;
    CreatureTeam? _heroTeam, _enemyTeam;
    CreatureInputEventHandler? _creatureInputEventHandler;

    public void Setup(CreatureTeam heroTeam, CreatureTeam enemyTeam, CreatureInputEventHandler creatureInputEventHandler) =>
        (_heroTeam, _enemyTeam, _creatureInputEventHandler) = (heroTeam, enemyTeam, creatureInputEventHandler);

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

    /// <summary>A small team stands below the middle of the board.</summary>
    void CreateHeroes(IReadOnlyList<CreatureBattleState?> slots)
    {
        var isWhole = slots.Count(hero => hero != null) == heroesSlots.Children.Count;
        heroesSlots.Rect.AnchoredPosition = new(isWhole ? _left : _left + ToBoard, _neutralPosition);
        foreach (var (slot, place) in heroesSlots.Children.Index())
        {
            var hero = slots.ElementAtOrDefault(slot);
            place.SetActive(hero != null);
            if (hero != null) Add(heroesPool.Take(place), hero, slot);
        }
    }

    void CreateEnemies(IReadOnlyList<CreatureBattleState> creatures)
    {
        var sizes = creatures.Select(creature => creature.Creature.Size).ToArray();
        var layout = enemyFormationsConfig.GetBestFormationLayout(sizes) ?? EnemyFormationLayout.InRows(sizes);
        // Those farther away are drawn first.
        foreach (var slot in Enumerable.Range(0, creatures.Count).OrderByDescending(slot => layout.Positions[slot].DepthOrder * 10 - slot))
        {
            var view = enemiesPool.Take(enemies);
            view.Rect.AnchoredPosition = layout.Positions[slot].Position;
            Add(view, creatures[slot], slot);
        }
    }

    void Add(CreatureView view, CreatureBattleState creature, int slot)
    {
        view.Setup(creature, slot, _creatureInputEventHandler);
        view.Object.SetActive(false);
        _presenters.Add(creature, view);
    }

    public void ClearWave(BattleTeam team)
    {
        foreach (var view in Of(team))
        {
            _presenters.Remove(view.Creature);
            view.Cleanup();
            if (view is EnemyPresenter enemy) enemiesPool.Return(enemy);
            else heroesPool.Return((HeroPresenter)view);
        }
    }

    public void HideWave(BattleTeam team)
    {
        if (team == BattleTeam.HEROES) heroesBackgroundCanvasGroup.Alpha = 0;
        foreach (var view in Of(team)) view.SetVisibility(false);
    }

    public Sequence ShowWave(BattleTeam team, float duration)
    {
        var sequence = new Sequence();
        return team == BattleTeam.HEROES ? sequence.Append(heroesBackgroundCanvasGroup.FadeTo(1, duration)) : sequence;
    }

    public CreatureView? GetPresenter(CreatureBattleState? creature) => creature == null ? null : _presenters.GetValueOrDefault(creature);
    public CreatureView? GetPresenter(int id) => _presenters.Values.FirstOrDefault(view => view.Creature.Id == id);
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

    public Sequence? StartRound(CreatureBattleState creature) => GetPresenter(creature)?.StartRound();
    public Sequence? EndRound(CreatureBattleState creature) => GetPresenter(creature)?.EndRound();
    public Sequence? LoadAttack(CreatureBattleState creature) => GetPresenter(creature)?.LoadAttack();
    public Sequence? SkillActivated(CreatureBattleState creature, string iconId) => GetPresenter(creature)?.SkillActivated(iconId);
    public void UpdateSkipped(CreatureBattleState creature) => GetPresenter(creature)?.UpdateSkipped();

    /// <param name="selectableCreatures">Nobody ends the selection.</param>
    public void SelectionModeChange(IReadOnlyList<CreatureBattleState> selectableCreatures)
    {
        foreach (var view in _presenters.Values) view.SelectionModeChange(selectableCreatures.Contains(view.Creature));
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
    void Update<T>(IEnumerable<T> changes, Action<CreatureView, IReadOnlyList<T>> update) where T : CreatureChange
    {
        foreach (var own in changes.GroupBy(change => change.Creature).ToArray())
        {
            foreach (var change in own) change.Consumed = true;
            if (GetPresenter(own.Key) is { } view) update(view, [.. own]);
        }
    }

    CreatureView[] Of(BattleTeam team) => [.. _presenters.Values.Where(view => view.Creature.Team == team)];
}
