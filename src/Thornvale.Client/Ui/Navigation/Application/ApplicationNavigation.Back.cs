namespace Thornvale.Client.Ui.Navigation;

public sealed partial class ApplicationNavigation
{
    int BackBlocks
    {
        get;
        set
        {
            field = value;
            GoBackEnabledChanged?.Invoke();
        }
    }

    /// <summary>Whether the player can go back at all.</summary>
    public bool GoBackEnabled => BackBlocks == 0;
    public event Action? GoBackEnabledChanged;

    /// <summary>Keeps the player where he is, until the result is disposed of. Several may do so at once.</summary>
    public IDisposable BlockGoBack()
    {
        BackBlocks++;
        return new GenericDisposable(() => BackBlocks--);
    }

    /// <summary>The back key: whoever has registered for it comes first, and <see cref="GoBack"/> last.</summary>
    public void HardwareGoBack()
    {
        if (!TutorialActive && GoBackEnabled || windowStack.ClosesInLessons) backButtonManager.BackButtonClicked();
    }

    /// <summary>The player goes back. Nothing happens while he can't, or while features change.</summary>
    public void GoBack()
    {
        if (GoBackEnabled && !navigationManager.InTransition) GoBackAsync().Forget();
    }

    /// <summary>A screen has come to its end by itself and leaves. It waits where the player's way back is blocked.</summary>
    public async Task GoBackAsync()
    {
        await loop.Until(() => GoBackEnabled && !navigationManager.InTransition);
        if (windowStack.TopModel != null)
        {
            if (windowStack.CanDefaultClose) await windowStack.Pop();
        }
        else if (TakeNext() is { } next) await SwitchFeature(next.Feature, next.Parameters, checkForNotifications: false);
        else if (backButtonManager.HasActions) await Restore();
        else if (!FeatureRules.NothingBehind(navigationManager.CurrentElementName) && !await OpenPendingLink()) await OpenLobbyAsync();
    }

    /// <summary>Leads the player back when what he has decided on a screen is stored. Until then this keeps his hands off, and nobody else needs to.</summary>
    /// <param name="evenIfRefused">There is nothing else to choose.</param>
    public async Task<T> GoBackAfter<T>(Func<Task<T>> store, bool evenIfRefused = false) where T : Result
    {
        var place = backButtonManager.Place;
        var stored = await processing.During(store);
        if (stored.Success || evenIfRefused) await GoBackFrom(place);
        return stored;
    }

    /// <summary>Leads him back from a screen that comes to its end by itself.</summary>
    public async Task GoBackAfter(Task end)
    {
        var place = backButtonManager.Place;
        await end;
        await GoBackFrom(place);
    }

    /// <summary>Whoever has left it meanwhile stays where he is.</summary>
    async Task GoBackFrom((string?, int) place)
    {
        await loop.Until(() => GoBackEnabled && !navigationManager.InTransition);
        if (backButtonManager.Place == place) await GoBackAsync();
    }

    public async Task ClosePopupsAndGoBackAsync()
    {
        await windowStack.Clear();
        await GoBackAsync();
    }

    async Task Restore()
    {
        if (backButtonManager.PopPriorityAction() is { } action)
        {
            action();
            return;
        }
        var point = backButtonManager.Pop();
        if (point.Feature != null && point.Feature != navigationManager.CurrentElementName)
            await SwitchFeature(point.Feature, point.Parameters, checkForNotifications: true);
        else if (point.TryRestoreAction is { } tryRestore)
        {
            if (tryRestore()) backButtonManager.SetActiveFeature(point.Feature!, point.Parameters);
            else backButtonManager.PushRestorePoint(point);
        }
        else if (point.RestoreAction is { } restore)
        {
            restore();
            backButtonManager.SetActiveFeature(point.Feature!, point.Parameters);
        }
        else await SwitchFeature(point.Feature!, point.Parameters, checkForNotifications: false);
    }
}
