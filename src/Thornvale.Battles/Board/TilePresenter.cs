using Thornvale.Client.Services.Sounds;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Stage;

namespace Thornvale.Battles.Board;

/// <summary>One gem on the board.</summary>
public sealed class TilePresenter : Component
{
    [SceneField] Image _sprite = null!, _backgroundHighlight = null!, _backgroundFrame = null!, _chevronImage = null!;
    [SceneField] StripPlayer _burst = null!;
    [Inject] IAssets _assets = null!;
    [Inject] SoundsManager _sounds = null!;
    Sequence? _hintAnimation;
    string _name = "";

    public void OnSpawned(ITile tile)
    {
        var color = tile.Color.ToString().ToLowerInvariant();
        _name = tile is BattleComboTile combo ? $"tile_{color}_combo_{combo.Power + 1}" : $"tile_{color}";
        Rect.Scale = _sprite.Rect.Scale = new(1);
        _sprite.Object.SetActive(true);
        _sprite.Sprite = _assets.Get<Sprite>(_name);
        _backgroundHighlight.Sprite = _assets.Get<Sprite>($"glow_{color}");
        foreach (var hidden in new[] { _backgroundHighlight, _backgroundFrame, _chevronImage }) hidden.Object.SetActive(false);
        _burst.Strip = _assets.Get<Strip>($"fx_shatter_{color}");
        _burst.Object.SetActive(false);
    }

    public void OnDespawned()
    {
        SetHintMode(false, null);
        SetSelectionMode(false);
    }

    public void SetDefaultState(bool inactive) => _sprite.Sprite = _assets.Get<Sprite>(inactive ? $"{_name}_dim" : _name);

    public void SetPowerLevel(int powerLevel)
    {
        _chevronImage.Object.SetActive(powerLevel != 0);
        if (powerLevel != 0) _chevronImage.Sprite = _assets.Get<Sprite>(powerLevel switch { > 1 => "chevron_very_strong", 1 => "chevron_strong", -1 => "chevron_weak", _ => "chevron_very_weak" });
    }

    public void SetSelectionMode(bool selected) => _backgroundFrame.Object.SetActive(selected);

    public void SetIsMoving(bool isMoving) => Rect.Scale = new(isMoving ? 1.2f : 1);

    public void SetHintMode(bool show, Sequence? subSequence)
    {
        _hintAnimation?.Kill();
        _hintAnimation = null;
        _sprite.Rect.Scale = new(1);
        if (!show) return;
        _hintAnimation = new Sequence().Append(_sprite.Rect.ScaleTo(1.15f, .3f).Ease(Eases.InOutCubic).Loops(4, LoopKind.Yoyo)).Interval(5.5f).Loops(-1);
        if (subSequence != null) _hintAnimation.Insert(1.2f, subSequence.Loops(3));
    }

    public Sequence AnimateSpawn(bool combo)
    {
        if (combo) _sounds.PlayGameplaySound(GameplaySound.SpecialGemCreated);
        _sprite.Rect.Scale = new(combo ? 1.5f : .4f);
        return new Sequence().Append(_sprite.Rect.ScaleTo(1, .4f).Ease(Eases.OutBack));
    }

    public Sequence AnimateCollect() => new Sequence()
        .Append(_sprite.Rect.ScaleTo(.55f, .2f).Ease(Eases.InQuad))
        .Append(() => _sprite.Object.SetActive(false))
        .Append(() => _backgroundHighlight.Object.SetActive(false))
        .Append(() => _burst.Object.SetActive(true))
        .Interval(.6f);

    public void AnimateHighlight()
    {
        _sprite.Sprite = _assets.Get<Sprite>($"{_name}_lit");
        _backgroundHighlight.Object.SetActive(true);
        _backgroundHighlight.Alpha = .8f;
    }

    public void AnimatePreviewHighlight() => AnimateHighlight();

    public void AnimatePreviewDehighlight()
    {
        _sprite.Sprite = _assets.Get<Sprite>(_name);
        _backgroundHighlight.Object.SetActive(false);
    }
}
