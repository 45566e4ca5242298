using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>The whole Path as a mountain, and the steps where the player stands.</summary>
public sealed class PodPanel(PathOfDestinyService path, PodQuestList list, PodNotificationManager notifications, ApplicationNavigation navigation,
    ItemTooltipHelper itemWindows, WindowStack windows, SignalBus signals, MainLoop loop, WebContent help) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public PodQuestList PodQuestList { get; } = list;
    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.PATH_OF_DESTINY);
    public int AllQuests => path.GetQuestsCount();
    public int CompletedQuests => path.GetCompletedQuestsCount();

    /// <summary>What waits at the top.</summary>
    public RewardItem? MainReward { get; private set; }

    public override void Selected()
    {
        MainReward = path.GetLastReward().Data;
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(GamestateChanged));
        notifications.Enable();
    }

    public override void Deselected()
    {
        base.Deselected();
        notifications.Disable();
    }

    public Task OpenMainRewardPopup() => MainReward == null ? Task.CompletedTask : itemWindows.OpenItemWindowAsync(MainReward, CreatureWindowLocation.POD);

    void GamestateChanged()
    {
        OnChange?.Invoke();
        if (path.IsPodFinished())
        {
            Leave().Forget();
            return;
        }
        notifications.Update();
        PodQuestList.Update();
    }

    /// <summary>Who has come to the end has nothing more to do here, once he has closed what he is looking at.</summary>
    async Task Leave()
    {
        await loop.Until(() => windows.TopModel == null, CancelOnDeselect());
        navigation.GoBack();
    }
}
