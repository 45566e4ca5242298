using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Pvp;

/// <summary>The way to the arena. Between two cycles there is nobody to fight, and a panel says when it goes on.</summary>
public sealed class PvpFeature(PvpMainPanel mainPanel, PvpCycleEndPanel cycleEndPanel, PvpArena arena, PvpService service, RootSceneHelper rootSceneHelper,
    CurrencyPanel2 currencies, SoundsManager sounds, AssetBundleManager bundles, SignalBus signals, WindowStack windowStack, BackButtonManager back,
    Func<LockedPvp> lockedPvp) : NavigationElementBase
{
    const string Art = "local_arena";
    public static readonly Currency[] UsualCurrencies = [CurrencyType.GOLD, CurrencyType.PVP_TICKET, CurrencyType.ARENA_CRYSTALS];
    IDisposable? _changes;
    object? _shown;

    /// <summary>Whoever has won something takes it first.</summary>
    bool CanShowCycleEndPanel => arena.Current is { IsBreak: true, CycleReward: null, SeasonReward: null };

    Currency[] Currencies => _shown == mainPanel ? mainPanel.Current.Currencies : UsualCurrencies;

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        sounds.PlayMusic(Music.Menu);
        var entry = service.PvpTemporaryLocked || arena.Current.IsSignedUp ? Result.Ok : await arena.Current.SignUp();
        if (service.PvpTemporaryLocked || !entry.Success)
        {
            back.SetActiveFeature(ApplicationFeatures.PVP, null);
            back.ResetCurrentFeature(); // also for whoever comes back to the choice of his defence
            await rootSceneHelper.SetupDefault(lockedPvp(), showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: false, Currencies);
            if (!entry.Success) WindowsHelper.PushErrorWindow(windowStack, entry.Error).Forget();
            return;
        }
        _changes = signals.Subscribe<OnGamestateChangedSignal>(() => Arrange().Forget());
        mainPanel.OnChange += ShowCurrencies;
        await Show(parameters ?? new PvpSceneParameters());
    }

    public override Task Restart(object? parameters) => _changes == null ? Task.CompletedTask : Show(parameters);

    public override Task TearDown()
    {
        _changes?.Dispose();
        mainPanel.OnChange -= ShowCurrencies;
        (_changes, _shown) = (null, null);
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }

    /// <summary>Only the beginning and the end of a cycle change the screen. Whoever changes his defence may finish it first.</summary>
    Task Arrange() => Panel == _shown || _shown != null && rootSceneHelper.GetActivePanel() != _shown ? Task.CompletedTask : Show();

    object Panel => CanShowCycleEndPanel ? cycleEndPanel : mainPanel;

    /// <summary>It covers the arena until the player goes back. From elsewhere he comes back to it, and finds it as he has left it.</summary>
    public Task OpenEditor(TeamEditPanel editor) => back.GoOn(editor, Show);

    void ShowCurrencies() => currencies.SetVisible(Currencies);

    /// <param name="parameters">A tab or an editor. Otherwise the tab stays as it is.</param>
    Task Show(object? parameters = null)
    {
        if (parameters is PvpSceneParameters { TabId: var tab }) mainPanel.SwitchTab((PvpTab)tab);
        _shown = Panel;
        return parameters is TeamEditPanel editor ? rootSceneHelper.SetupFullScreen(editor)
            : rootSceneHelper.SetupDefault(_shown, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true, Currencies);
    }
}
