using Thornvale.Battles.Modes.Competition;
using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Window.Windows;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Settings;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window;

/// <summary>
/// One battle on the screen. It steps the engine when the screen has shown everything so far, keeps what is still to be shown, and decides when the player may
/// act. The other parts of the class hold the player's gestures and the ways out of a battle.
/// </summary>
public sealed partial class GenericBattlefieldPanel : SelectableModelBase
{
    readonly IBattlefieldMediator _battlefieldMediator;
    readonly WindowStack _windowStack;
    readonly ToastManager2 _toastManager;
    readonly BackButtonManager _backButtonManager;
    readonly ExclusivePanelManager _panels;
    readonly MainLoop _loop;
    readonly ILog _log;
    readonly SignalBus _signalBus;
    readonly AnalyticsManager _analytics;
    readonly CreatureWindowManager _creatureWindows;
    readonly BattlefieldTimer _battlefieldTimer;
    readonly GameplaySettingsWindow _gameplaySettingsWindow;
    readonly ResumeAfterDefeatWindow _resumeAfterDefeatWindow;
    readonly string _battleGuid;
    readonly IChatOverlay? _chat;

    /// <summary>Open while the battle goes on.</summary>
    readonly InputHandler _unpaused = new();
    readonly object _battleActivator = new(), _connectionBlocker = new();
    bool _isBattleActive, _isConnected = true;
    bool _swapTileHintsEnabled;

    /// <summary>In seconds: so soon the client knows what has happened in its absence.</summary>
    const int NewsTime = 5;
    long _lastCheck, _newsBy;

    public GenericBattlefieldPanel(
        BattlefieldPanelParameters parameters,
        PlayerBattleSettingsService playerBattleSettings,
        SettingsManager settings,
        SoundsManager sounds,
        WebViewHelp help,
        WindowStack windowStack,
        ToastManager2 toastManager,
        BackButtonManager backButtonManager,
        ExclusivePanelManager panels,
        IServerClock clock,
        MainLoop loop,
        ILog log,
        SignalBus signalBus,
        GameConfig config,
        AnalyticsManager analytics,
        CreatureWindowManager creatureWindows,
        BattleRevives revives,
        RepeatedBattles repeatedBattles,
        Func<Action, ChatBar> createChatBar,
        YadService yad,
        IChatOverlay? chat = null)
    {
        _battlefieldMediator = parameters.BattlefieldMediator;
        _windowStack = windowStack;
        _toastManager = toastManager;
        _backButtonManager = backButtonManager;
        _panels = panels;
        _loop = loop;
        _log = log;
        _signalBus = signalBus;
        _analytics = analytics;
        _creatureWindows = creatureWindows;
        _battlefieldTimer = new(clock, () => Paused || IsCovered);
        _gameplaySettingsWindow = new(windowStack, help, settings, sounds, analytics, yad);
        _resumeAfterDefeatWindow = new(windowStack, config, analytics, revives);
        _battleGuid = parameters.BattleGuid;
        _chat = chat;
        ChatBar = createChatBar(RequestChatPanel);
        Battlefield = parameters.Battlefield;
        BattleConfig = parameters.BattleConfig;
        HexMapId = parameters.HexMapId;
        StartSequenceId = parameters.StartSequenceId;
        Rules = parameters.Rules;
        PlayerSkillSelector = new(Battlefield);
        MultiBattleIndicator = new(repeatedBattles, analytics, () => ToggleAutoPlay(false));
        TilePowerHintsEnabled = settings.ChevronsEnabled;
        _swapTileHintsEnabled = settings.HintsEnabled;
        SpeedUp = playerBattleSettings.GetSpeedUpSettings(BattleType, HexMapId);
    }

    /// <summary>Raised with the new value.</summary>
    public event Action<bool>? OnTilePowerHintsChanged;
    public event Action<bool>? OnSwapTileHintsChanged;

    /// <summary>Autoplay or the speed has changed.</summary>
    public event Action? ToggleChanged;

    public IBattlefield Battlefield { get; }
    public BattleConfig BattleConfig { get; }
    public BattleType BattleType => BattleConfig.BattleType;
    public string HexMapId { get; }
    public string StartSequenceId { get; }
    public string Background => BattleConfig.BattlefieldName;
    public BattlefieldRules Rules { get; }
    public BattlefieldPanelSettings PanelSettings => PanelSettingsObservable.Value;
    public Observable<BattlefieldPanelSettings> PanelSettingsObservable => _battlefieldMediator.PanelSettings;
    public ObservableSet<string> Highlights => _battlefieldMediator.BattlefieldHighlights;
    public PlayerSkillSelector PlayerSkillSelector { get; }
    public MultiBattleIndicator MultiBattleIndicator { get; }
    public ChatBar ChatBar { get; }

    /// <summary>What the engine has done and the screen has not shown yet.</summary>
    public Queue<IBattleFieldAction> Actions { get; } = [];

    /// <summary>The gate of the player's moves.</summary>
    public InputHandler GameInput { get; } = new();

    public bool AutoPlay => Battlefield.AutoPlay;
    public bool SpeedUp { get; private set; }
    public bool TilePowerHintsEnabled { get; private set; }
    public bool SwapTileHintsEnabled => _swapTileHintsEnabled && !PanelSettings.HideSwapTileHints;
    public bool Paused => !_unpaused.Active;

    /// <summary>The player reads or decides. A battle that fights by itself doesn't wait for him.</summary>
    bool IsCovered => !AutoPlay && (_windowStack.TopModel != null || _chat is { IsOpen: true });

    public override void Selected()
    {
        base.Selected();
        Battlefield.OnAdvanceBattle += OnAdvanceBattle;
        DisposeOnDeselect(_signalBus.Subscribe<OnConnectionStateChangedSignal>(ConnectionChanged));
        ApplySpeed();
        BlockInputOnAutoplay();
        _backButtonManager.PushRestoreAction(QuitBattleRequest);
        DisposeOnDeselect(PanelSettingsObservable.Subscribe(_ => OnSwapTileHintsChanged?.Invoke(SwapTileHintsEnabled)));
        DisposeOnDeselect(_battlefieldMediator.EnableAutoplay.Subscribe(ResumeAutoPlay));
    }

    public override void Deselected()
    {
        _loop.TimeScale = 1;
        _battlefieldTimer.Stop();
        Battlefield.OnAdvanceBattle -= OnAdvanceBattle;
        Actions.Clear();
        GameInput.Dispose();
        _resumeAfterDefeatWindow.Dispose();
        base.Deselected();
    }

    /// <summary>Without the server a battle waits: its result could not be reported.</summary>
    void ConnectionChanged(OnConnectionStateChangedSignal signal)
    {
        _isConnected = signal.Connected;
        if (signal.Connected) _unpaused.Unblock(_connectionBlocker);
        else _unpaused.Block(_connectionBlocker);
    }

    public void StartBattle()
    {
        _isBattleActive = true;
        _unpaused.Enable(_battleActivator);
        _battlefieldTimer.Start();
        ContinueBattle();
    }

    /// <summary>One step of the engine; what it did stands in <see cref="Actions" /> afterwards.</summary>
    public void ContinueBattle() => Battlefield.Process();

    void OnAdvanceBattle(IReadOnlyList<IBattleFieldAction> actions)
    {
        foreach (var action in actions)
        {
            Actions.Enqueue(action);
            if (BlocksInput(action)) GameInput.Block(action);
        }
    }

    /// <summary>Input closes at once, and not only when the action's turn to be shown has come.</summary>
    static bool BlocksInput(IBattleFieldAction action) => action is InvalidMoveAction or NextMoveAction or LastMoveAction or NewWaveAction or SkillAction
        or CreatureStatsChangeAction or RestoreHealthAction or RestoreManaAction or PassiveEffectAction or LifeChangedAction or AskForReviveAction;

    /// <summary>The action is shown, or will never be.</summary>
    public void ActionEnded(IBattleFieldAction action) => GameInput.Unblock(action);

    /// <summary>After the computer has slept, or the server was away, the battle first hears whether its limit has moved meanwhile.</summary>
    public void CheckTimeLimit(long timestamp)
    {
        if (!_isBattleActive || !_isConnected) return;
        if (Math.Abs(timestamp - _lastCheck) > NewsTime) _newsBy = timestamp + NewsTime;
        _lastCheck = timestamp;
        if (timestamp < _newsBy || !Rules.TimeLimit.TimeExpired(timestamp)) return;
        Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
        CloseWindows().Forget(); // the battle would wait for the player's answer, and its result come too late
    }

    /// <summary>In a competition, that of its heroes; else all that the enemies have taken.</summary>
    public long CountDamage() => BattleConfig.EventHeroes.Count > 0 ? CompetitionDamage.Count(Battlefield, BattleConfig)
        : Battlefield.Stats.CreaturesStats.Creatures.Values.Where(creature => creature.Team == BattleTeam.ENEMIES)
            .Sum(creature => (long)creature.GetTotalReceiveDamage());

    public Task PreBattleActionHandler(IBattleFieldAction action, CancellationToken cancel) => _battlefieldMediator.PreBattlefieldActionHandler(action, cancel);

    public Task PostBattleActionHandler(IBattleFieldAction action, CancellationToken cancel) =>
        _battlefieldMediator.PostBattlefieldActionHandler(action, cancel);

    /// <summary>The swap that a tutorial wants, or the best one.</summary>
    public (BoardCell First, BoardCell Second) GetTilesToHint()
    {
        if (Battlefield.BoardStrategy?.TryGetHintMove(out var first, out var second) == true) return (first, second);
        var attacker = Battlefield.CurrentTurnCreature;
        Battlefield.AutoSwapRules.EvaluateSwap(attacker, Battlefield.TargetManager.GetSelectedTarget(attacker), out first, out second, true, 1);
        return (first, second);
    }

    /// <summary>Whose tiles count against whom; false when nobody wants to know.</summary>
    public bool TryGetTilePowerHint(out CreatureBattleState? attacker, out CreatureBattleState? target)
    {
        attacker = Battlefield.CurrentTurnCreature;
        target = Battlefield.TargetManager.GetSelectedTarget(attacker);
        return TilePowerHintsEnabled && !AutoPlay && attacker is { Team: BattleTeam.HEROES } && target != null;
    }
}
