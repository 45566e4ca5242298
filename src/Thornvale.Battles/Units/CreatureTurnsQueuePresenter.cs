namespace Thornvale.Battles.Units;

/// <summary>The portraits of those who act next. The next one stands at the right; who has acted slides out there.</summary>
public sealed class CreatureTurnsQueuePresenter : Component
{
    public const int Shown = 6;
    const float FirstItemSpacing = 14, ItemSpacing = 92, AnimDuration = .3f;
    readonly List<(AttackQueueItemPresenter Presenter, CreatureBattleState Creature)> _queueItems = [];
    [SceneField] Button _button = null!;
    [SceneField] SceneObject _row = null!;
    [Inject] Pool<AttackQueueItemPresenter> _attackQueueItemPresenterPool = null!;
    CreatureBattleState? _target;
    int _turnIndex;
    bool _turnActive;

    public IDisposable Setup(Action onClick)
    {
        _button.Clicked += onClick;
        (_turnIndex, _turnActive) = (0, false);
        return new GenericDisposable(() =>
        {
            _button.Clicked -= onClick;
            Cleanup();
        });
    }

    public void Cleanup()
    {
        foreach (var (item, _) in _queueItems) _attackQueueItemPresenterPool.Return(item);
        _queueItems.Clear();
        _target = null;
    }

    /// <summary>How far an item stands from the left when so many are shown.</summary>
    public static float PlaceOf(int index, int count) => (count - 1 - index) * ItemSpacing + (index == 0 ? FirstItemSpacing : 0);

    public void UpdateQueue(CreatureQueue creatureQueue)
    {
        var next = creatureQueue.NextCreatures.Take(Shown).ToArray();
        if (_turnIndex < creatureQueue.TurnIndex && _turnActive && _queueItems.Count > 0) Leave(0, next.Length);
        (_turnIndex, _turnActive) = (creatureQueue.TurnIndex, creatureQueue.TurnActive);

        var items = new List<(AttackQueueItemPresenter Presenter, CreatureBattleState Creature)>();
        foreach (var (index, creature) in next.Index())
        {
            var old = _queueItems.FindIndex(item => item.Creature == creature);
            items.Add(old < 0 ? (Enter(creature), creature) : _queueItems[old]);
            if (old >= 0) _queueItems.RemoveAt(old);
            items[index].Presenter.Rect.MoveXTo(PlaceOf(index, next.Length), AnimDuration);
        }
        while (_queueItems.Count > 0) Leave(0, null);
        _queueItems.AddRange(items);
        foreach (var (index, (item, _)) in _queueItems.Index()) item.SetHighlight(index == 0 && creatureQueue.TurnActive, AnimDuration);
    }

    AttackQueueItemPresenter Enter(CreatureBattleState creature)
    {
        var item = _attackQueueItemPresenterPool.Take(_row);
        item.OnSpawned(creature);
        item.DisplayTarget(creature == _target);
        item.Rect.AnchoredPosition = new(-ItemSpacing, 0);
        item.AnimateFade(0, 1, AnimDuration);
        return item;
    }

    /// <param name="count">How many stay, when it slides out past them; otherwise it fades where it is.</param>
    void Leave(int index, int? count)
    {
        var item = _queueItems[index].Presenter;
        _queueItems.RemoveAt(index);
        if (count is { } others) item.Rect.MoveXTo((others + 1) * ItemSpacing, AnimDuration);
        item.AnimateFade(1, 0, AnimDuration).OnEnd(() => _attackQueueItemPresenterPool.Return(item));
    }

    public void TargetSelected(CreatureBattleState? target)
    {
        _target = target;
        foreach (var (item, creature) in _queueItems) item.DisplayTarget(creature == target);
    }
}
