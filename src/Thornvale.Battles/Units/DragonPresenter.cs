using System.Numerics;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Kit;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>A side's dragon: its portrait in a ring that fills with mana.</summary>
public sealed class DragonPresenter : LongPressButton
{
    [SceneField] Image _avatar = null!, _fill = null!;
    [SceneField] Plaque _mana = null!;
    [SceneField] SceneObject _fullManaEffect = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;
    DragonInputEventHandler? _input;
    TeamCommander? _dragon;
    bool _manaFxShown;

    protected override void Awake()
    {
        Clicked += () => Report(CreatureInputEvent.SELECT);
        LongPressed += () => Report(CreatureInputEvent.DETAILS);
    }

    void Report(CreatureInputEvent type)
    {
        if (_dragon != null) _input?.Invoke(_dragon, type);
    }

    public void Setup(TeamCommander? teamCommander, DragonInputEventHandler inputEventDispatcher)
    {
        (_dragon, _input) = (teamCommander, inputEventDispatcher);
        Object.SetActive(teamCommander != null);
        if (teamCommander == null) return;
        _avatar.Sprite = _assets.Get<Sprite>($"{teamCommander.DragonData.AppearanceId}_avatar");
        ShowMana(teamCommander.Mana);
        SetManaFx(teamCommander.Mana > 99);
    }

    public void Cleanup() => (_dragon, _input) = (null, null);

    public void UpdateMana(DragonManaChange manaChange)
    {
        ShowMana(manaChange.Value);
        SetManaFx(manaChange.Value > 99);
    }

    void ShowMana(int value)
    {
        _fill.FillTo(value / 100f, .5f);
        _mana.Label = _texts.FormatAsPercent(value / 100f);
    }

    void SetManaFx(bool shown)
    {
        if (shown == _manaFxShown) return;
        _manaFxShown = shown;
        _fullManaEffect.SetActive(shown);
        _sounds.PlayGameplaySound(GameplaySound.DragonManaLoaded);
    }

    public Vector2 GetAttackPosition() => Rect.WorldBox.Center;
}
