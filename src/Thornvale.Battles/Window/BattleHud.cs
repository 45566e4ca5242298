using Thornvale.Battles.Board;
using Thornvale.Battles.MultiBattle;

namespace Thornvale.Battles.Window;

/// <summary>Buttons and counters around the battle. The plaque at the top counts the waves or, in a battle with a time limit, the seconds left.</summary>
public sealed class BattleHud : Component
{
    const int LastSeconds = 300, AllStars = 3;
    [SceneField] Button _settings = null!, _colorRules = null!;
    [SceneField] SceneObject _counters = null!, _waveCounter = null!, _turnCounter = null!, _timer = null!;
    [SceneField] LocalizableText _wave = null!, _turn = null!;
    [SceneField] Text _time = null!;
    [SceneField] AutoplayToggle _autoPlay = null!;
    [SceneField] SpeedUpToggle _speedUp = null!;
    [SceneField] MultiBattleIndicatorPresenter _multiBattleIndicator = null!;
    [SceneField] ChatBattleBarPresenter _chat = null!;
    [Inject] LocalizationManager _texts = null!;

    public event Action? SettingsClicked;
    public event Action? ColorRulesClicked;

    public Button ColorRules => _colorRules;
    public AutoplayToggle AutoPlay => _autoPlay;
    public SpeedUpToggle SpeedUp => _speedUp;
    public MultiBattleIndicatorPresenter MultiBattleIndicator => _multiBattleIndicator;
    public ChatBattleBarPresenter Chat => _chat;

    /// <summary>In how many turns a victory brings three and two stars. The plaque shows those that can still be won.</summary>
    public int[] TurnsForStars { private get; set; } = [];
    public int Turn
    {
        set
        {
            var lost = TurnsForStars.TakeWhile(turns => turns < value).Count();
            if (lost == TurnsForStars.Length) _turn.SetIdsWithParams("battle.turn", _texts.FormatAsRawNumber(value));
            else _turn.SetIdsWithParams("battle.turn_of", _texts.FormatAsRawNumber(value), _texts.FormatAsRawNumber(TurnsForStars[lost]),
                string.Concat(Enumerable.Repeat("<sprite name=\"star\">", AllStars - lost)));
        }
    }

    protected override void Awake()
    {
        _settings.Clicked += () => SettingsClicked?.Invoke();
        _colorRules.Clicked += () => ColorRulesClicked?.Invoke();
    }

    public void SetWave(int current, int count) => _wave.SetParameters(_texts.FormatAsRawNumber(current), _texts.FormatAsRawNumber(count));

    /// <summary>The last minutes count every second.</summary>
    public void ShowTimeLeft(long seconds) =>
        _time.Value = seconds > LastSeconds ? _texts.FormatAsTimer(seconds, 1) : ((int)Math.Max(0, seconds)).ToDigitalTimer();

    public void Apply(BattlefieldPanelSettings settings, bool timeLimit)
    {
        _settings.Object.SetActive(!settings.HideSettings);
        _colorRules.Object.SetActive(!settings.HideColorAffinity);
        _waveCounter.SetActive(!settings.HideWaveCounter && !timeLimit);
        _turnCounter.SetActive(!settings.HideTurnCounter);
        _timer.SetActive(timeLimit);
        _counters.SetActive(timeLimit || !settings.HideWaveCounter || !settings.HideTurnCounter);
        _autoPlay.Object.SetActive(!settings.HideAutoplay);
        _speedUp.Object.SetActive(!settings.HideSpeedUp);
        _chat.Object.SetActive(!settings.HideChatIcon);
    }
}
