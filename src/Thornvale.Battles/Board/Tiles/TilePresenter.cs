using Thornvale.Battles.Effects.Visual;

namespace Thornvale.Battles.Board.Tiles;

/// <summary>One gem on the board.</summary>
public sealed class TilePresenter : Component
{
    const float TimeHighlight = .1f, TimeSpawn = .4f, TimeFlash = .3f, TimeGlint = .9f, DimGlow = .5f, TimeLift = .18f, Lift = 9, BoldMark = 52, FaintMark = 40;
    [SceneField] Image _sprite = null!, _energy = null!, _backgroundHighlight = null!, _backgroundFrame = null!, _chevronImage = null!;
    [SceneField] StripPlayer _explosion = null!;
    [Inject] IAssets _assets = null!;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] EffectOrchestrator _effectOrchestrator = null!;
    Sequence? _hintAnimation;
    BattleComboTile? _combo;
    string _name = "";
    bool _lit, _inactive;

    public void OnSpawned(ITile tile)
    {
        _combo = tile as BattleComboTile;
        var color = tile.Color.ToString().ToLowerInvariant();
        _name = _combo == null ? $"tile_{color}" : $"tile_{color}_combo_{_combo.Power + 1}";
        Rect.Scale = _sprite.Rect.Scale = new(1);
        _sprite.Rect.AnchoredPosition = default;
        _sprite.Object.SetActive(true);
        _backgroundHighlight.Sprite = _assets.Get<Sprite>(AssetPaths.Glow(tile.Color));
        _explosion.Strip = _assets.Get<Strip>($"fx_shatter_{color}");
        _energy.Rect.Scale = new(1);
        _energy.Sprite = _assets.Get<Sprite>($"tile_{color}_energy");
        foreach (var hidden in (Component[])[_energy, _backgroundHighlight, _backgroundFrame, _chevronImage, _explosion]) hidden.Object.SetActive(false);
        _lit = false;
        if (_combo != null) _effectOrchestrator.NextEffect += Glint;
    }

    public void OnDespawned()
    {
        _effectOrchestrator.NextEffect -= Glint;
        SetHintMode(false);
        SetSelectionMode(false);
        Tweens.Current.Kill(this);
    }

    /// <summary>Tiles are dimmed while the player can't use them.</summary>
    public void SetDefaultState(bool inactive)
    {
        _inactive = inactive;
        ShowSprite();
    }

    void ShowSprite() => _sprite.Sprite = _assets.Get<Sprite>(_lit ? $"{_name}_lit" : _inactive ? $"{_name}_dim" : _name);

    /// <summary>Most gems are a little stronger or weaker against a target; those that matter stand out.</summary>
    public void SetPowerLevel(int powerLevel)
    {
        _chevronImage.Object.SetActive(powerLevel != 0);
        if (powerLevel == 0) return;
        var bold = Math.Abs(powerLevel) > 1;
        _chevronImage.Rect.SizeDelta = new(bold ? BoldMark : FaintMark);
        _chevronImage.Sprite =
            _assets.Get<Sprite>(powerLevel switch { > 1 => "chevron_very_strong", 1 => "chevron_strong", -1 => "chevron_weak", _ => "chevron_very_weak" });
    }

    public void SetSelectionMode(bool selected)
    {
        if (selected == _backgroundFrame.Object.ActiveSelf) return;
        Tweens.Current.Kill(_backgroundFrame);
        _backgroundFrame.Object.SetActive(selected);
        _backgroundFrame.Alpha = 1;
        if (selected) _backgroundFrame.FadeTo(.5f, .8f).Ease(Eases.InOutCubic).Loops(-1, LoopKind.Yoyo);
    }

    public void SetIsPressed(bool isPressed) => Rect.Scale = new(isPressed ? 1.1f : 1);
    public void SetIsMoving(bool isMoving) => Rect.Scale = new(isMoving ? 1.2f : 1);

    /// <param name="arrows">Starts the arrows that run while the gem rests.</param>
    public void SetHintMode(bool show, Func<Sequence>? arrows = null)
    {
        if (_hintAnimation != null) _sprite.Rect.Scale = new(1);
        _hintAnimation?.Kill();
        _hintAnimation = null;
        if (!show) return;
        _hintAnimation = new Sequence().Append(_sprite.Rect.ScaleTo(1.15f, .3f).Ease(Eases.InOutCubic).Loops(4, LoopKind.Yoyo)).Interval(5.5f);
        if (arrows != null) _hintAnimation.Insert(1.2f, () => arrows().Loops(3));
        _hintAnimation.Loops(-1);
    }

    /// <summary>A combo gem bursts out of the match that made it.</summary>
    public Sequence AnimateSpawn()
    {
        if (_combo == null) return new Sequence().Append(_sprite.Rect.ScaleTo(1, TimeSpawn).From(new(.4f)).Ease(Eases.OutBack));
        _soundsManager.PlayGameplaySound(GameplaySound.SpecialGemCreated);
        return new Sequence().Append(() => Flash(1, TimeFlash)).Append(_sprite.Rect.ScaleTo(1, TimeSpawn).From(new(1.6f)).Ease(Eases.OutBack));
    }

    void Flash(float strength, float seconds)
    {
        Tweens.Current.Kill(_energy);
        _energy.Object.SetActive(true);
        _energy.FadeTo(0, seconds).From(strength).OnEnd(() => _energy.Object.SetActive(false));
    }

    /// <summary>A combo gem shines now and then, so that nobody overlooks it.</summary>
    void Glint()
    {
        if (_sprite.Object.ActiveSelf) Flash(DimGlow, TimeGlint);
    }

    /// <param name="force">How large the burst is, up to 1.</param>
    public Sequence AnimateCollect(float force, Action onBurst)
    {
        SetPowerLevel(0);
        SetSelectionMode(false);
        return new Sequence().For(this)
            .Append(_sprite.Rect.ScaleTo(.55f, .2f).Ease(Eases.InQuad))
            .Append(() => Explode(force)).Append(onBurst)
            .Interval(.6f);
    }

    void Explode(float force)
    {
        _sprite.Object.SetActive(false);
        _backgroundHighlight.Object.SetActive(false);
        _explosion.Object.SetActive(true);
        _explosion.Rect.Scale = _energy.Rect.Scale = new(1 + .7f * force);
        Flash(1, TimeFlash * (1 + force));
    }

    /// <summary>The gem stands in a match: it rises a little, and stays so until the match is collected.</summary>
    public void AnimateHighlight()
    {
        _inactive = false;
        Light(1);
        if (_sprite.Rect.AnchoredPosition == default) _sprite.Rect.MoveYTo(Lift, TimeLift).Ease(Eases.OutBack);
    }

    public void AnimatePreviewHighlight() => Light(DimGlow);

    void Light(float glow)
    {
        if (!_lit) _backgroundHighlight.Alpha = 0; // one that is lit already must not flicker with each further swap
        _lit = true;
        ShowSprite();
        _backgroundHighlight.Object.SetActive(true);
        _backgroundHighlight.FadeTo(glow, TimeHighlight);
    }

    public void AnimatePreviewDehighlight()
    {
        if (!_lit) return;
        _lit = false;
        ShowSprite();
        _backgroundHighlight.Object.SetActive(false);
    }
}
