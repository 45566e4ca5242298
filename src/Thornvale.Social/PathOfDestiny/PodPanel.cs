using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Quests;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>The whole Path as a mountain, and the steps where the player stands.</summary>
public sealed class PodPanel : SelectableModelBase, IChanges
{
    readonly PathOfDestinyService _path;
    readonly PodNotificationManager _notifications;
    readonly ApplicationNavigation _navigation;
    readonly ItemTooltipHelper _itemWindows;
    readonly SignalBus _signals;

    public PodPanel(PathOfDestinyService path, PodQuestList list, PodNotificationManager notifications, ApplicationNavigation navigation, ItemTooltipHelper itemWindows,
        SignalBus signals, WebContent help)
    {
        (_path, PodQuestList, _notifications, _navigation, _itemWindows, _signals, WebContent) = (path, list, notifications, navigation, itemWindows, signals, help);
        help.SetTargetContent(WebViewHelpContent.PATH_OF_DESTINY);
    }

    public event Action? OnChange;

    public PodQuestList PodQuestList { get; }
    public WebContent WebContent { get; }
    public int AllQuests => _path.GetQuestsCount();
    public int CompletedQuests => _path.GetCompletedQuestsCount();

    /// <summary>What waits at the top.</summary>
    public RewardItem? MainReward { get; private set; }

    public override void Selected()
    {
        MainReward = _path.GetLastReward().Data;
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(GamestateChanged));
        _notifications.Enable();
    }

    public override void Deselected()
    {
        base.Deselected();
        _notifications.Disable();
    }

    public Task OpenMainRewardPopup() => MainReward == null ? Task.CompletedTask : _itemWindows.OpenItemWindowAsync(MainReward, CreatureWindowLocation.POD);

    /// <summary>Who has come to the end has nothing more to do here.</summary>
    void GamestateChanged()
    {
        if (_path.IsPodFinished())
        {
            _navigation.GoBack();
            return;
        }
        _notifications.Update();
        OnChange?.Invoke();
        PodQuestList.Update();
    }
}
