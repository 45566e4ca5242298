using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Services.Quests;

/// <summary>The player's present step of the Path, beside the lobby and the maps: where it leads, and its prize.</summary>
public sealed class PodIcon : IChanges
{
    readonly PathOfDestinyService _path;
    readonly QuestsService _quests;
    readonly PathActions _actions;
    readonly ApplicationNavigation _navigation;
    readonly LocalizationManager _texts;
    readonly Gamestate _gamestate;
    PodQuest? _currentPod;
    bool _isExpanded = true;
    string _source = "lobby";

    public PodIcon(PathOfDestinyService path, QuestsService quests, PathActions actions, ApplicationNavigation navigation,
        LocalizationManager texts, Gamestate gamestate, SignalBus signals)
    {
        (_path, _quests, _actions, _navigation, _texts, _gamestate) = (path, quests, actions, navigation, texts, gamestate);
        signals.Subscribe<OnGamestateChangedSignal>(Update);
        Refresh();
    }

    public event Action? OnChange;

    /// <summary>A prize was taken here: the next step takes the place of the old one.</summary>
    public event Action? OnClaim;

    public bool Unlocked { get; private set; } = true;
    public bool CanClaim { get; private set; }

    /// <summary>The first prize of the step.</summary>
    public RewardItem? Reward { get; private set; }
    public bool Visible => _currentPod != null && _gamestate.ScheduledOnboarding.Length == 0;
    public bool IsExpanded => _isExpanded && Unlocked;

    public void Update()
    {
        Refresh();
        OnChange?.Invoke();
    }

    public void SetUnlocked(bool unlocked)
    {
        if (Unlocked == unlocked) return;
        Unlocked = unlocked;
        Update();
    }

    /// <summary>Where the icon stands, for the statistics.</summary>
    public void SetSource(string source) => _source = source;

    public void IconClick()
    {
        if (_currentPod is { } step) _actions.Report(_source, PodButtonType.POD_SCREEN, step);
        _navigation.OpenPod();
    }

    public void ExpandClick()
    {
        _isExpanded = !_isExpanded;
        OnChange?.Invoke();
    }

    /// <summary>Takes the prize, or leads to where the step can be done.</summary>
    public async Task<Result> DescriptionClick()
    {
        if (_currentPod is not { } step) return Result.Ok;
        if (!CanClaim)
        {
            _actions.GoTo(step, _source);
            return Result.Ok;
        }
        var claimed = await _actions.Claim(step, _source);
        if (!claimed.Success) return claimed;
        Refresh();
        if (_path.IsPodFinished()) _navigation.ForceCheckFullscreenNotifications().Forget();
        OnClaim?.Invoke();
        return Result.Ok;
    }

    public string GetDescription()
    {
        if (CanClaim) return _texts.GetText("lobby.path_of_destiny.claim_icon");
        if (_currentPod is not { Quest: var quest } || _path.GetQuestName(quest.Id) is not { Success: true, Data: var (key, parameters) }) return "";
        var target = _quests.GetQuestTarget(quest.Id);
        var name = _texts.GetText(key, [.. parameters]);
        return target > 1 ? $"{name} ({_texts.FormatAsScope(Math.Min(quest.Counter, target), target)})" : name;
    }

    void Refresh()
    {
        _currentPod = _path.GetCurrentPod();
        Reward = _currentPod != null && _path.GetQuestRewards(_currentPod.PodId) is { Success: true, Data: [var first, ..] } ? first : null;
        var claimable = Unlocked && _currentPod is { Quest: { Claimed: false, Locked: false } quest } && _quests.IsCompleted(quest);
        if (claimable && !CanClaim) _isExpanded = true;
        CanClaim = claimable;
    }
}
