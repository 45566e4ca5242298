using Thornvale.Battles.Effects.Visual;

namespace Thornvale.Battles.Units;

/// <summary>Shows that a skill is ready: sparks in the creature's colour, and a light on its mana that pulses in step with all others.</summary>
public sealed class FullManaEffectComponent : Component
{
    const float HighlightSeconds = EffectOrchestrator.Duration / 2;
    [SceneField] Image _manaBarHighlight = null!;
    [Inject] Spawner<FullManaHeroEffect, TileColor> _heroEffectSpawner = null!;
    [Inject] Spawner<FullManaEnemyEffect, TileColor> _enemyEffectSpawner = null!;
    [Inject] EffectOrchestrator _effectOrchestrator = null!;
    ColorEffect? _effect;
    Tween? _highlight;
    TileColor _color;
    BattleTeam _team;
    bool _isSkillReady;

    protected override void OnEnable() => _effectOrchestrator.NextEffect += PlayHighlight;
    protected override void OnDisable() => _effectOrchestrator.NextEffect -= PlayHighlight;

    public void Setup(TileColor color, BattleTeam team)
    {
        (_color, _team) = (color, team);
        _highlight?.Kill();
        _manaBarHighlight.Alpha = 0;
    }

    public void OnUpdateMana(bool isSkillReady)
    {
        if (isSkillReady == _isSkillReady) return;
        if (!isSkillReady)
        {
            Cleanup();
            return;
        }
        _isSkillReady = true;
        _effect = _team == BattleTeam.ENEMIES ? _enemyEffectSpawner.Spawn(_color, Object) : _heroEffectSpawner.Spawn(_color, Object);
    }

    public void Cleanup()
    {
        _effect?.Dispose();
        _effect = null;
        _isSkillReady = false;
        _highlight?.Kill();
        _highlight = _manaBarHighlight.FadeTo(0, HighlightSeconds);
    }

    void PlayHighlight()
    {
        if (!_isSkillReady) return;
        _highlight?.Kill();
        _manaBarHighlight.Alpha = 0;
        _highlight = _manaBarHighlight.FadeTo(1, HighlightSeconds).Loops(2, LoopKind.Yoyo);
    }
}
