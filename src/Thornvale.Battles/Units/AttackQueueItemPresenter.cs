namespace Thornvale.Battles.Units;

/// <summary>One place of the queue. The small arrow tells the side.</summary>
public sealed class AttackQueueItemPresenter : Component
{
    const float FirstItemScale = 1.22f;
    [SceneField] Medal _medal = null!;
    [SceneField] Image _goldenFrame = null!;
    [SceneField] SceneObject _heroMark = null!, _enemyMark = null!, _target = null!;
    [SceneField] CanvasGroup _group = null!;
    [Inject] IAssets _assets = null!;
    bool _highlighted;

    public void OnSpawned(CreatureBattleState creature)
    {
        _medal.Portrait = _assets.Get<Sprite>(AssetPaths.Avatar(creature.Creature.AppearanceId));
        _medal.TileColor = creature.Creature.GetAppearanceColor();
        _heroMark.SetActive(creature.Team == BattleTeam.HEROES);
        _enemyMark.SetActive(creature.Team == BattleTeam.ENEMIES);
        _goldenFrame.Alpha = 0;
        Rect.Scale = new(1);
        _highlighted = false;
        DisplayTarget(false);
    }

    public Tween AnimateFade(float fromAlpha, float toAlpha, float duration)
    {
        _group.Alpha = fromAlpha;
        return _group.FadeTo(toAlpha, duration);
    }

    public void SetHighlight(bool active, float duration)
    {
        if (active == _highlighted) return;
        _highlighted = active;
        _goldenFrame.FadeTo(active ? 1 : 0, duration);
        Rect.ScaleTo(active ? FirstItemScale : 1, duration);
    }

    public void DisplayTarget(bool show) => _target.SetActive(show);
}
