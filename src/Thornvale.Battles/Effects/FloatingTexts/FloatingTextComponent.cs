using System.Numerics;
using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>The floating texts of one creature. They show one after the other, and those of a burst stand above each other.</summary>
public sealed class FloatingTextComponent : Component, IUpdate
{
    /// <summary>Seconds after which a waiting text is late.</summary>
    const double Late = .8;
    readonly List<(BaseFloatingText Text, double Since)> _pendingFloatingTexts = [];
    readonly List<BaseFloatingText> _currentFloatingTexts = [];
    readonly Dictionary<BaseFloatingText, Action> _disposables = [];
    [SceneField] RectTransform _spawnPosition = null!;
    /// <summary>On a hero's card three texts must find room above each other.</summary>
    [SceneField] float _textScale = 1;
    [Inject] FloatingTextInstaller _layer = null!;
    [Inject] Pool<TimedEffectFloatingText> _timedEffectFloatingTextPool = null!;
    [Inject] Pool<SmallFloatingText> _smallFloatingTextPool = null!;
    [Inject] Pool<BigFloatingText> _bigFloatingTextPool = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] GameConfig _config = null!;
    double _nextEffectPossibleStamp;

    /// <summary>Where other things can rise without covering a text.</summary>
    public Vector2 Top =>
        _currentFloatingTexts.Select(text => text.Rect.Position + new Vector2(0, text.Height)).Prepend(_spawnPosition.Position).MaxBy(top => top.Y);

    public void OnUpdateHealth(HealthChange healthChange)
    {
        var raw = healthChange.RawChangeValue;
        if (raw == 0) return;
        if (healthChange.IsTargetIndestructible)
        {
            ShowBig("battlefield.text_overlay.indestructible");
            return;
        }
        switch (healthChange.ChangeType)
        {
            case HealthChangeType.HEAL or HealthChangeType.RESURRECT or HealthChangeType.LIFE_STEAL:
                ShowSmall(raw, healthChange.Critical, FloatingTextType.HEALTH);
                break;
            case HealthChangeType.LIFE_BALANCE:
                ShowSmall(raw, healthChange.Critical, raw > 0 ? FloatingTextType.HEALTH : FloatingTextType.NORMAL);
                break;
            case HealthChangeType.REFLECT or HealthChangeType.BLOCK_ATTACK or HealthChangeType.SKILL_ATTACK:
                ShowSmall(raw, healthChange.Critical, GetPowerDescription(healthChange.Power));
                break;
            case HealthChangeType.TIMED_EFFECT when _config.TimedEffectsConfig.GetTimedEffectConfig(healthChange.ChangeId) is { } effect:
                var text = _timedEffectFloatingTextPool.Take(_layer.Object);
                text.Setup(new(raw > 0, effect.TimedEffectId, effect.TimedEffectIcon, Math.Abs(raw)));
                AddToQueue(text, _timedEffectFloatingTextPool);
                break;
        }
    }

    public void OnUpdateMana(int changeValue) => ShowSmall(changeValue, false, FloatingTextType.MANA);

    public void OnUpdateSkipped() => ShowBig("battlefield.text_overlay.skipped");

    public void Cleanup()
    {
        foreach (var dispose in _disposables.Values.ToArray()) dispose();
        _disposables.Clear();
        _pendingFloatingTexts.Clear();
        _currentFloatingTexts.Clear();
    }

    static FloatingTextType GetPowerDescription(HealthChangePower power) => power switch
    {
        HealthChangePower.VERY_WEAK => FloatingTextType.POWERLESS,
        HealthChangePower.WEAK => FloatingTextType.WEAK,
        HealthChangePower.STRONG => FloatingTextType.STRONG,
        HealthChangePower.VERY_STRONG => FloatingTextType.POWERFUL,
        _ => FloatingTextType.NORMAL,
    };

    void ShowSmall(int number, bool critical, FloatingTextType type)
    {
        var text = _smallFloatingTextPool.Take(_layer.Object);
        text.Setup(new(Math.Abs(number), critical, type));
        AddToQueue(text, _smallFloatingTextPool);
    }

    void ShowBig(string key)
    {
        var text = _bigFloatingTextPool.Take(_layer.Object);
        text.Setup(_localizationManager.GetText(key));
        AddToQueue(text, _bigFloatingTextPool);
    }

    void AddToQueue<T>(T text, Pool<T> pool) where T : BaseFloatingText
    {
        text.Scale = _textScale;
        var now = Game.Loop.Time;
        if (now >= _nextEffectPossibleStamp) _nextEffectPossibleStamp = now + text.InitialDelay;
        _disposables[text] = () =>
        {
            text.Cleanup();
            pool.Return(text);
        };
        _pendingFloatingTexts.Add((text, now));
    }

    public void Update(float dt)
    {
        var now = Game.Loop.Time;
        if (now >= _nextEffectPossibleStamp && PopPendingEffect(now, out var text)) Show(text, now);
    }

    void Show(BaseFloatingText text, double now)
    {
        _nextEffectPossibleStamp = now + text.Interval;
        Place(text);
        _currentFloatingTexts.Add(text);
        text.Animate().OnComplete(() =>
        {
            _currentFloatingTexts.Remove(text);
            Dispose(text);
        });
    }

    bool PopPendingEffect(double now, out BaseFloatingText text)
    {
        text = null!;
        while (_pendingFloatingTexts.Count > 0)
        {
            (text, var since) = _pendingFloatingTexts[0];
            _pendingFloatingTexts.RemoveAt(0);
            if (!_layer.DropLate || now - since < Late) return true;
            Dispose(text);
        }
        return false;
    }

    /// <summary>On top of the others, or below them when there is no room above, unless that stack has begun to fade.</summary>
    void Place(BaseFloatingText text)
    {
        var last = _currentFloatingTexts.LastOrDefault();
        var fading = _currentFloatingTexts.LastOrDefault(current => current.IsDuringFadeOut);
        text.Rect.Position = _spawnPosition.Position;
        var (start, highest) = (text.Rect.AnchoredPosition, _layer.Ceiling - text.Height - BaseFloatingText.Rise);
        text.Rect.AnchoredPosition = start with { Y = Math.Min(start.Y, highest) };
        text.Id = last == null ? 0 : last.Id + 1;
        if (!text.IsStacking || last == null) return;
        if (fading == null || last.Id < fading.Id)
        {
            var stack = _currentFloatingTexts.TakeLast(last.Id + 1).ToArray();
            var above = stack.Max(other => other.Rect.AnchoredPosition.Y + other.Height);
            var below = stack.Min(other => other.Rect.AnchoredPosition.Y) - text.Height;
            text.Rect.AnchoredPosition = last.Rect.AnchoredPosition with { Y = above <= highest ? above : below };
            return;
        }
        text.Id = 0;
        foreach (var old in _currentFloatingTexts) old.MakeRoom();
    }

    void Dispose(BaseFloatingText text)
    {
        if (_disposables.Remove(text, out var dispose)) dispose();
    }
}
