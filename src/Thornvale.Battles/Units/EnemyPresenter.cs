using System.Numerics;
using Thornvale.Client.Services.Sounds;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>An enemy on its ledge: its figure, and its bars above the head.</summary>
public sealed class EnemyPresenter : CreatureView
{
    [SceneField] Figure _figure = null!;
    [SceneField] RectTransform _bars = null!;
    [SceneField] SceneObject _halo = null!;
    [SceneField] CanvasGroup _group = null!;
    bool _falling;

    public override bool IsAnimating => _falling;

    public override void Setup(CreatureBattleState creature, CreatureInputEventHandler? input)
    {
        base.Setup(creature, input);
        _figure.Data = Assets.Get<FigureData>(creature.Creature.AppearanceId);
        _figure.Play("idle", loop: true);
        _halo.SetActive(false);
        _falling = false;
        _group.Alpha = 1;
        _bars.AnchoredPosition = new(0, _figure.Bounds.H * _figure.Rect.Scale.Y + 16);
    }

    public float FigureScale { set => _figure.Rect.Scale = new(value); }

    public override Vector2 GetPosition() => _figure.Rect.ToWorld(new(0, _figure.Bounds.H * .55f));

    public override Tween Spawn()
    {
        _group.Alpha = 0;
        Object.SetActive(true);
        Act("spawn");
        return _group.FadeTo(1, .25f);
    }

    public override Tween? StartRound()
    {
        _halo.SetActive(true);
        return null;
    }

    public override Tween? EndRound()
    {
        _halo.SetActive(false);
        return null;
    }

    public override Tween? LoadAttack()
    {
        Act("attack");
        return null;
    }

    public override Tween AttackedAnimation()
    {
        Sounds.PlayGameplaySound(GameplaySound.EnemyHit);
        if (!Dead) Act("hit");
        return new Sequence();
    }

    void Act(string animation)
    {
        _figure.Play(animation);
        _figure.Queue("idle", loop: true);
    }

    public override void SelectionModeChange(bool selectable) => _halo.SetActive(selectable);

    protected override void Die()
    {
        Sounds.PlayGameplaySound(Creature.Creature.Size >= CreatureSize.BOSS ? GameplaySound.BossDeath : GameplaySound.EnemyDeath);
        _falling = true;
        _figure.Play("death");
        _group.FadeTo(0, .3f).Delay(.5f).OnEnd(() => _falling = false);
    }

    protected override void Rise()
    {
        _group.Alpha = 1;
        _figure.Play("idle", loop: true);
    }
}
