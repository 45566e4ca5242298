using System.Numerics;
using Thornvale.Battles.Board.Tiles;
using Thornvale.Battles.Effects.Skills;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Board.Attacks;

/// <summary>What flies from an attacker to its targets: the colours of a board attack, and skills without a look of their own.</summary>
public sealed class AttacksOverlay : Component
{
    const float PowerAttackScale = 1.5f, OffsetOfHit = .1f, Linger = .1f, ImpactSeconds = .6f, Spread = 5, GatherSeconds = .38f, GatherBend = 160;
    [SceneField] SceneObject _free = null!;
    [SceneField] float _attackDelay = .1f;
    [SceneField] List<FxItem> _items = null!;
    [Inject] SkillInvokerPositionHelper _positionHelper = null!;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] Pool<ParticleEmitter> _emitters = null!;
    [Inject] Templates _templates = null!;
    Pool<TileAttackPresenter>? _tileAttackPresenterPool;
    Pool<GemTrail>? _trails;

    /// <summary>Each gem's strength takes a way of its own, so that many together look like a swarm.</summary>
    public void GatherStrength(Vector2 from, TileColor color, CreatureBattleState attacker)
    {
        _trails ??= new(_templates.Get(nameof(GemTrail)), _free);
        var trail = _trails.Take(Object);
        var chance = Random.Shared.NextSingle();
        var bend = (chance - .5f) * 2 * GatherBend;
        trail.Fly(from, () => _positionHelper.GetStartAttackPosition(attacker), color, GatherSeconds * (1 + .4f * chance), bend)
            .OnEnd(() => _trails.Return(trail));
    }

    /// <summary>One light for each strike that does damage; they land one after the other.</summary>
    public Sequence AnimateBoardAttack(CreatureBattleState attacker, CreatureBattleState target, IReadOnlyList<AttackAccumulator> hits,
        Action<AttackAccumulator> onHit)
    {
        _tileAttackPresenterPool ??= new(_templates.Get(nameof(TileAttackPresenter)), _free);
        var (from, to) = (_positionHelper.GetStartAttackPosition(attacker), _positionHelper.GetAttackPosition(target));
        var sequence = new Sequence().Id("board-attack-animation");
        var at = 0f;
        for (var i = 0; i < hits.Count; i++)
        {
            var hit = hits[i];
            if (hit.Damage < 1) continue;
            var light = _tileAttackPresenterPool.Take(Object);
            light.SetColor(hit.Color);
            // They swing out to both sides in turn.
            var bend = (i % 2 == 0 ? 1 : -1) * (30 + 20 * (i / 2));
            var scatter = new Vector2(Random.Shared.NextSingle() - .5f, Random.Shared.NextSingle() - .5f) * 2 * Spread;
            sequence.Insert(at, light.AttackAnimation(from, to + scatter, i * OffsetOfHit, hit.PowerAttack ? PowerAttackScale : 1, bend)
                .Append(() => Land(light, hit)).Interval(Linger));
            at += _attackDelay;
        }
        return sequence;

        void Land(TileAttackPresenter light, AttackAccumulator hit)
        {
            // The burst outlasts the attack.
            new Sequence().Interval(ImpactSeconds).OnEnd(() => _tileAttackPresenterPool.Return(light));
            onHit(hit);
        }
    }

    public Sequence PerformSpecialAttack(SkillInvoker? source, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit)
    {
        var from = _positionHelper.GetAttackPosition(source);
        var color = (source as CreatureBattleState)?.CreatureColor ?? TileColor.ANY;
        var items = targets.Select(target => FindBestFx(target.EffectCategory, color)).ToArray();
        var lead = source is Booster ? null : Array.Find(items, item => item.InvokerEffect != null);
        var sound = source is Booster { Skill: { } skill } ? SoundOfPotion(skill) : (lead ?? items.LastOrDefault())?.Sound ?? GameplaySound.HealingSkill;
        var sequence = new Sequence().Append(() => _soundsManager.PlayGameplaySound(sound));
        if (lead != null) sequence.Append(() => Play(lead.InvokerEffect!, from, lead.InvokerEffectTime));
        foreach (var (target, item) in targets.Zip(items))
            sequence.Insert(lead?.ProjectileDelayStartTime ?? 0, Hit(item, from, target, onHit));
        return sequence;
    }

    Sequence Hit(FxItem item, Vector2 from, SkillTarget target, Action<SkillTarget, int> onHit)
    {
        var to = _positionHelper.GetAttackPosition(target.CreatureBattleState);
        var sequence = new Sequence();
        if (item.Projectile is { } projectile)
        {
            sequence.Append(() => Play(projectile, from, item.ProjectileTravelTime + item.ProjectileDestroyTime).Rect
                .MoveToWorld(to, item.ProjectileTravelTime).Ease(Eases.InQuad))
                .Interval(item.ProjectileTravelTime);
        }
        if (item.TargetEffect is { } effect) sequence.Append(() => Play(effect, to, item.TargetEffectTime));
        foreach (var order in target.Hits) sequence.Interval(item.InBetweenHitTime * order).Append(() => onHit(target, order));
        return sequence;
    }

    ParticleEmitter Play(ParticleEffect effect, Vector2 at, float seconds)
    {
        var emitter = _emitters.Take(Object);
        emitter.Rect.Position = at;
        emitter.Effect = effect;
        emitter.Play();
        new Sequence().Interval(seconds).OnEnd(() => _emitters.Return(emitter));
        return emitter;
    }

    static GameplaySound SoundOfPotion(ISkill skill) =>
        TargetScopeHelper.GetTargetScope(skill.Config.Scope) == TargetScope.OPPONENTS ? GameplaySound.PotionAttacking : GameplaySound.PotionDefending;

    /// <summary>Kinds without a look of their own have that of the attacker's colour.</summary>
    FxItem FindBestFx(string category, TileColor color) => Find(category, color) ?? Find(category, TileColor.ANY) ?? Find("", color) ?? _items[0];

    FxItem? Find(string category, TileColor color) => _items.Find(item => item.Category == category && item.Color == color);
}
