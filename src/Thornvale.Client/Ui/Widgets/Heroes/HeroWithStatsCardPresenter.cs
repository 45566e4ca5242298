using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hero after a battle: what he dealt, took and healed, as a part of what was most.</summary>
public sealed class HeroWithStatsCardPresenter : Component
{
    [SceneField] NewHeroCardPresenter _heroCard = null!;
    [SceneField] LongPressButton _longpressButton = null!;
    [SceneField] SceneObject _deadLabel = null!;
    [SceneField] ThinBar _damageProgress = null!, _defenceProgress = null!, _healProgress = null!;
    [SceneField] Text _damage = null!, _defence = null!, _heal = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    Action? _onLongPressed;

    public void Setup(CreatureFightData data, float summaryDamage, float summaryDefence, float summaryHeal, Action? onLongPressed, bool isDead)
    {
        _heroCard.Setup(data.Creature);
        _heroCard.Card.State = isDead ? CardState.Off : CardState.Normal;
        _deadLabel.SetActive(isDead);
        _onLongPressed = onLongPressed;
        Show(_damage, _damageProgress, data.DealtDamage, summaryDamage);
        Show(_defence, _defenceProgress, data.ReceiveDamage, summaryDefence);
        Show(_heal, _healProgress, data.Healed, summaryHeal);
    }

    void Show(Text text, ThinBar bar, uint value, float most)
    {
        text.Value = _localizationManager.FormatAsNumber((float)value);
        bar.Reset(most > 0 ? value / most : 0);
    }

    protected override void Awake() => _longpressButton.LongPressed += () => _onLongPressed?.Invoke();
}
