using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>Marks the enemy that the player picked, and the one that is hit otherwise.</summary>
public sealed class BattlefieldTargetComponent : Component
{
    [SceneField] RectTransform _manual = null!, _auto = null!;
    [Inject] CreaturePresentersManager _creatures = null!;

    public void RefreshManualTarget(CreatureBattleState? manualTarget) => Place(_manual, manualTarget);
    public void RefreshAutoTarget(CreatureBattleState? target) => Place(_auto, target);

    void Place(RectTransform marker, CreatureBattleState? target)
    {
        var shown = target is { Team: BattleTeam.ENEMIES } && _creatures.GetPresenter(target) != null;
        marker.Object.SetActive(shown);
        if (shown) marker.Position = _creatures.GetPosition(target!);
    }
}
