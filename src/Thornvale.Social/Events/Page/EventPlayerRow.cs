namespace Thornvale.Social.Events;

/// <summary>A place in an event, and who has it.</summary>
public sealed class EventPlayerRow : Component
{
    [SceneField] BadgePresenter _place = null!;
    [SceneField] Text _name = null!, _power = null!, _points = null!;
    [SceneField] SceneObject _halo = null!, _powerGroup = null!;
    [SceneField] ItemIcon _prize = null!;
    [Inject] LocalizationManager _texts = null!;
    Action? _showPrize;

    protected override void Awake() => _prize.Clicked = () =>
    {
        _showPrize?.Invoke();
        return Task.CompletedTask;
    };

    public void Show(EventPlayer player, Action<RewardItem> showReward)
    {
        _place.Setup(player.Place - 1);
        (_name.Value, _points.Value, _power.Value) = (Text.Escape(player.Name), _texts.FormatAsNumber(player.Points), _texts.FormatAsNumber(player.Power));
        _halo.SetActive(player.IsMe);
        _powerGroup.SetActive(player.Power > 0);
        _prize.Object.SetActive(player.Prize != null);
        if (player.Prize is not { } prize) return;
        _prize.Setup(prize);
        _showPrize = () => showReward(prize);
    }
}
