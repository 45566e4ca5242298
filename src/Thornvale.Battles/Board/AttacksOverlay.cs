using System.Numerics;
using Thornvale.Battles.Units;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;
using Thornvale.Core.Model.Battle;
using Thornvale.Stage;

namespace Thornvale.Battles.Board;

/// <summary>What flies from an attacker to its targets, and bursts there.</summary>
public sealed class AttacksOverlay : Component
{
    const float Flight = .32f, BetweenStrikes = .22f;
    [Inject] CreaturePresentersManager _creatures = null!;
    [Inject] Templates _templates = null!;
    [Inject] IAssets _assets = null!;
    Pool<Image>? _orbs;
    Pool<StripPlayer>? _bursts;

    public Sequence AnimateBoardAttack(CreatureBattleState attacker, CreatureBattleState target, IReadOnlyList<AttackAccumulator> strikes, Action<AttackAccumulator> onHit)
    {
        var sequence = new Sequence();
        for (var i = 0; i < strikes.Count; i++)
        {
            var strike = strikes[i];
            sequence.Insert(i * BetweenStrikes, Fly(_creatures.GetStartAttackPosition(attacker), _creatures.GetPosition(target), strike.Color, () => onHit(strike)));
        }
        return sequence;
    }

    public Sequence AnimateSpecialAttack(Vector2 from, TileColor color, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit)
    {
        var sequence = new Sequence();
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            foreach (var (place, hit) in target.Hits.Index())
                sequence.Insert(i * .08f + place * BetweenStrikes, Fly(from, _creatures.GetPosition(target.CreatureBattleState), color, () => onHit(target, hit)));
        }
        return sequence;
    }

    Sequence Fly(Vector2 from, Vector2 to, TileColor color, Action land)
    {
        var name = color.ToString().ToLowerInvariant();
        var orb = (_orbs ??= new(_templates.Get("AttackOrb"), Object)).Take(Object);
        orb.Sprite = _assets.Get<Sprite>($"orb_{name}");
        orb.Alpha = 0;
        orb.Rect.Position = from;
        return new Sequence()
            .Append(() => orb.Alpha = 1)
            .Append(orb.Rect.MoveToWorld(to, Flight).Ease(Eases.InQuad))
            .Append(() => orb.Alpha = 0)
            .Append(() => Burst(to, name))
            .Append(land)
            .OnEnd(() => _orbs.Return(orb));
    }

    public void Burst(Vector2 at, string effect)
    {
        var burst = (_bursts ??= new(_templates.Get("AttackBurst"), Object)).Take(Object);
        burst.Rect.Position = at;
        burst.Play(_assets.Get<Strip>($"fx_hit_{effect}"));
        new Sequence().Interval(burst.Duration).OnEnd(() => _bursts.Return(burst));
    }
}
