using System.Numerics;

namespace Thornvale.Battles.Units;

/// <summary>A side's dragon: its portrait in a ring that fills with mana, or a lock when the side has none.</summary>
public sealed class DragonPresenter : Component
{
    const int FullMana = 100;
    [SceneField] BattleDragonInputEventsHandler _inputEventsHandler = null!;
    [SceneField] Image _avatar = null!, _fill = null!, _whiteOverlay = null!, _highlight = null!;
    [SceneField] SceneObject _dragonLocked = null!, _manaBar = null!, _fullManaEffect = null!;
    [SceneField] Sprite _fillMana = null!, _fillFull = null!;
    [SceneField] ParticleEmitter _explosionFx = null!;
    [SceneField] Plaque _mana = null!;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    bool _manaFxShown;

    public void Setup(TeamCommander? teamCommander, DragonInputEventHandler inputEventDispatcher)
    {
        _inputEventsHandler.Setup(teamCommander, inputEventDispatcher);
        _avatar.Object.SetActive(teamCommander != null);
        _dragonLocked.SetActive(teamCommander == null);
        _manaBar.SetActive(teamCommander is { ShouldIgnoreManaGain: false });
        if (teamCommander != null) _avatar.Sprite = _assets.Get<Sprite>(AssetPaths.Avatar(DragonLook.Find(_assets, teamCommander.DragonData)));
        _manaFxShown = false;
        _fullManaEffect.SetActive(false);
        _highlight.Alpha = _whiteOverlay.Alpha = 0;
        _fill.FillAmount = 0;
        ShowMana(teamCommander?.Mana ?? 0);
    }

    public void Cleanup()
    {
        _inputEventsHandler.Cleanup();
        _avatar.Sprite = null;
    }

    public void UpdateMana(DragonManaChange manaChange)
    {
        ShowMana(manaChange.Value);
        SetManaFx(manaChange.Value >= FullMana);
    }

    void ShowMana(int value)
    {
        _fill.Sprite = value >= FullMana ? _fillFull : _fillMana;
        _fill.FillTo((float)value / FullMana, .5f);
        _mana.Label = value >= FullMana ? _localizationManager.GetText("battle.hero.ready") : _localizationManager.FormatAsPercent((float)value / FullMana);
    }

    void SetManaFx(bool shown)
    {
        if (shown == _manaFxShown) return;
        _manaFxShown = shown;
        _fullManaEffect.SetActive(shown);
        _soundsManager.PlayGameplaySound(GameplaySound.DragonManaLoaded);
        if (shown) AnimateManaCollected();
    }

    void AnimateManaCollected()
    {
        _highlight.Rect.Scale = new(1);
        new Sequence().Id("AnimateManaCollected")
            .Append(_highlight.Rect.ScaleTo(1.8f, .5f)).Join(_highlight.FadeTo(1, .5f)).Join(_whiteOverlay.FadeTo(.6f, .5f))
            .Append(_explosionFx.Play)
            .Append(_highlight.Rect.ScaleTo(1, .2f)).Join(_highlight.FadeTo(0, .5f)).Join(_whiteOverlay.FadeTo(0, .5f));
    }

    public Vector2 GetAttackPosition() => Rect.WorldBox.Center;
}
