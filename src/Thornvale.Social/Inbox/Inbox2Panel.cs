namespace Thornvale.Social.Inbox;

/// <summary>What waits for the player, what others write to him, and a place for codes.</summary>
public sealed class Inbox2Panel(InboxRewards rewards, InboxMessages messages, SignalBus signals, Gamestate gamestate, RedeemCodeHelper codes, WindowStack windows,
    ToastManager2 toasts, RootSceneHelper rootSceneHelper, ApplicationNavigation navigation, BackButtonManager back, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    /// <summary>What the dots on the tabs tell.</summary>
    public event Action? OnChange;

    public InboxRewards InboxRewards { get; } = rewards;
    public InboxMessages InboxMessages { get; } = messages;
    /// <summary>The screen begins with the letters, and not with the rewards.</summary>
    public bool StartsWithLetters { get; set; }
    public CustomActionBottomBar BottomBar => field ??= new("RedeemCode", navigation, analytics, new CustomButton(RedeemButtonClicked, new()
    {
        Label = "inbox_screen.button.redeem", Appearance = ButtonConfig.AppearanceType.UNIMPORTANT,
    }));

    public bool HasNewRewards => gamestate.NotificationCollection.Has<InboxNotificationDetails>();
    public bool HasNews => InboxMessages.AllMessages.Any(message => !message.IsRead);

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        InboxMessages.Refresh();
    }

    /// <summary>Codes are taken where rewards wait, and not among the letters.</summary>
    /// <param name="tab">Null while the player leaves: the next screen has a bar of its own.</param>
    public void TabChanged(object? tab)
    {
        if (tab == null) return;
        back.SetActiveFeature(ApplicationFeatures.INBOX, new InboxParameters(OnLetters: tab == InboxMessages)); // who returns finds it as it is
        rootSceneHelper.SwitchBottomBar(tab == InboxMessages ? null : BottomBar).Forget();
    }

    void Refresh()
    {
        InboxMessages.Refresh();
        OnChange?.Invoke();
    }

    async Task<Result> RedeemButtonClicked()
    {
        Report(CodeEvents.RedeemCodeAction.VIEW);
        var code = await new InputFieldWindow(windows, toasts, "")
        {
            HeaderIds = "inbox_screen.enter_code_window.header", DescriptionIds = "inbox_screen.enter_code_window.label",
            ConfirmIds = "inbox_screen.enter_code_window.confirm_button", MinCharactersLimit = 1, MaxCharactersLimit = 0,
        }.Ask();
        if (string.IsNullOrEmpty(code))
        {
            Report(CodeEvents.RedeemCodeAction.CANCEL);
            return Result.Ok;
        }
        var claimed = await codes.TryToClaim(code);
        Report(CodeEvents.RedeemCodeAction.ADD, code, claimed.Data ?? "FAILED");
        return claimed;
    }

    void Report(CodeEvents.RedeemCodeAction action, string code = "", string status = "") =>
        analytics.Send(analytics.CodeEvents.RedeemCodeEvent(action, code, status));
}
