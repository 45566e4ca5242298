using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.Inbox;

/// <summary>What waits for the player, what others write to him, and a place for codes.</summary>
public sealed class Inbox2Panel : SelectableModelBase, IChanges
{
    const int LongestCode = 32;

    readonly SignalBus _signals;
    readonly Gamestate _gamestate;
    readonly RedeemCodeHelper _codes;
    readonly WindowStack _windows;
    readonly ToastManager2 _toasts;
    readonly AnalyticsManager _analytics;

    public Inbox2Panel(InboxRewards rewards, InboxMessages messages, SignalBus signals, Gamestate gamestate, RedeemCodeHelper codes, WindowStack windows,
        ToastManager2 toasts, ApplicationNavigation navigation, AnalyticsManager analytics)
    {
        (InboxRewards, InboxMessages, _signals, _gamestate) = (rewards, messages, signals, gamestate);
        (_codes, _windows, _toasts, _analytics) = (codes, windows, toasts, analytics);
        BottomBar = new(ApplicationFeatures.INBOX, navigation, analytics, new CustomButton(RedeemButtonClicked, new()
        {
            Label = "inbox_screen.button.redeem", Appearance = ButtonConfig.AppearanceType.UNIMPORTANT,
        }));
    }

    /// <summary>What the dots on the tabs tell.</summary>
    public event Action? OnChange;

    public InboxRewards InboxRewards { get; }
    public InboxMessages InboxMessages { get; }
    public CustomActionBottomBar BottomBar { get; }

    public bool HasNewRewards => _gamestate.NotificationCollection.Has<InboxNotificationDetails>();
    public bool HasNews => InboxMessages.AllMessages.Any(message => !message.IsRead);

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        InboxMessages.Refresh();
    }

    void Refresh()
    {
        InboxMessages.Refresh();
        OnChange?.Invoke();
    }

    async Task<Result> RedeemButtonClicked()
    {
        Report(CodeEvents.RedeemCodeAction.VIEW);
        var code = await new InputFieldWindow(_windows, _toasts, "")
        {
            HeaderIds = "redeem_code.enter.title", DescriptionIds = "redeem_code.enter.description", MinCharactersLimit = 1, MaxCharactersLimit = LongestCode,
        }.Ask();
        if (string.IsNullOrEmpty(code))
        {
            Report(CodeEvents.RedeemCodeAction.CANCEL);
            return Result.Ok;
        }
        var claimed = await _codes.TryToClaim(code);
        Report(CodeEvents.RedeemCodeAction.ADD, code, claimed.Data ?? "FAILED");
        return claimed;
    }

    void Report(CodeEvents.RedeemCodeAction action, string code = "", string status = "") => _analytics.Send(_analytics.CodeEvents.RedeemCodeEvent(action, code, status));
}
