using Thornvale.Client.Ui.Kit;
using Thornvale.Combat.Engine;
using Thornvale.Core.Shared;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>The portraits of those who act next; the first one is at the left and larger.</summary>
public sealed class CreatureTurnsQueuePresenter : Component
{
    const int Shown = 6;
    [SceneField] Button _button = null!;
    [SceneField] List<AttackQueueItemPresenter> _items = null!;

    public IDisposable Setup(Action onClick)
    {
        _button.Clicked += onClick;
        return new GenericDisposable(() => _button.Clicked -= onClick);
    }

    public void UpdateQueue(CreatureQueue creatureQueue)
    {
        for (var i = 0; i < _items.Count; i++)
            _items[i].Show(i < Math.Min(Shown, creatureQueue.NextCreatures.Count) ? creatureQueue.NextCreatures[i] : null);
    }

    public void TargetSelected(CreatureBattleState? target)
    {
        foreach (var item in _items) item.DisplayTarget(target != null && item.Creature == target);
    }
}

/// <summary>One place of the queue. The small arrow tells the side.</summary>
public sealed class AttackQueueItemPresenter : Component
{
    [SceneField] Medal _medal = null!;
    [SceneField] Image _side = null!;
    [SceneField] SceneObject _target = null!;
    [Inject] IAssets _assets = null!;

    public CreatureBattleState? Creature { get; private set; }

    public void Show(CreatureBattleState? creature)
    {
        Object.SetActive(creature != null);
        if (creature == null || creature == Creature) return;
        Creature = creature;
        _medal.Portrait = _assets.Get<Sprite>($"{creature.Creature.AppearanceId}_avatar");
        _medal.TileColor = creature.Creature.GetAppearanceColor();
        _side.Color = creature.Team == BattleTeam.HEROES ? Palette.Positive : Palette.Alert;
    }

    public void DisplayTarget(bool show) => _target.SetActive(show);
}
