using Thornvale.Battles.Board;
using Thornvale.Battles.Effects;
using Thornvale.Battles.Effects.FloatingTexts;
using Thornvale.Battles.Effects.Toasts;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Units;
using Thornvale.Battles.Units.Passives;
using Thornvale.Client.Services.Guilds;
using Timer = Thornvale.Client.Ui.Widgets.Timer;

namespace Thornvale.Battles.Window;

/// <summary>
/// Shows a battle. This part connects the views with the battle's model; the others play the engine's actions.
/// </summary>
public sealed partial class GenericBattlefieldPanelPresenter2 : PanelBase<GenericBattlefieldPanel>
{
    [SceneField] BattleHud _hud = null!;
    [SceneField] BattleBackground _animatedBackground = null!;
    [SceneField] GenericBattlefieldHighlightManager _highlightManager = null!;
    [Inject] GameBoardPresenter3 _gameBoardPresenter = null!;
    [Inject] BattlefieldBoard _battlefieldBoard = null!;
    [Inject] BattlefieldOverlays _battlefieldOverlays = null!;
    [Inject] BoostersPanelPresenter _boostersPanel = null!;
    [Inject] BattlefieldComboPanelPresenter _battlefieldComboPanelPresenter = null!;
    [Inject] MovesCountPresenter _movesCountPresenter = null!;
    [Inject] SkillTargetWindowPresenter _skillTargetWindowPresenter = null!;
    [Inject] TeamDamageCounterPresenter _teamDamageCounterPresenter = null!;
    [Inject] ShakeEffect _shakeEffect = null!;
    [Inject] CreaturePresentersManager _creaturePresenters = null!;
    [Inject] FloatingTextInstaller _floatingTexts = null!;
    [Inject] PassiveEffectsPresenters _passiveEffectsPresenters = null!;
    [Inject] CreatureTurnsQueuePresenter _creatureTurnsQueuePresenter = null!;
    [Inject] BattlefieldTargetComponent _targetComponent = null!;
    [Inject] RaidBossBreakWidget _raidBossBreakWidget = null!;
    [Inject] SplashToastPresenter _splashToastPresenter = null!;
    [Inject] GuildsService _guilds = null!;
    [Inject] StartBattleSequenceContainer _battleSequenceContainer = null!;
    [Inject("HeroDragon")] DragonPresenter _heroesDragonPresenter = null!;
    [Inject("EnemyDragon")] DragonPresenter _enemiesDragonPresenter = null!;
    [Inject] PrepareAttackEffectSystem _prepareAttackEffectSystem = null!;
    [Inject] PlayerBattleSettingsService _playerBattleSettingsService = null!;
    [Inject] SoundsManager _soundsManager = null!;
    [Inject] ToastManager2 _toastManager = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] AnalyticsManager _analytics = null!;
    [Inject] ILog _log = null!;
    Timer? _swapTileHintTimer;

    public override void Initialize()
    {
        RegisterPresenter(model => model.MultiBattleIndicator, _hud.MultiBattleIndicator);
        RegisterPresenter(model => model.ChatBar, _hud.Chat);
    }

    public override void Activate()
    {
        _battlefieldComboPanelPresenter.SetActive(false);
        base.Activate();
        _soundsManager.PlayBattleMusic(Model.PanelSettings.Music);
        _soundsManager.PlayStartBattleSound(Model.PanelSettings.StartBattleSound);
        Model.StartBattle();
    }

    public override Task Hide(IPresenter? next, CancellationToken cancel)
    {
        _shakeEffect.Stop();
        return base.Hide(next, cancel);
    }

    protected override void BindModel()
    {
        var battlefield = Model.Battlefield;
        _isDuringAnimation = false;
        _animatedBackground.Setup(Model.Background);
        _skillTargetWindowPresenter.Refresh(Model.PlayerSkillSelector);
        _hud.TurnsForStars = [BattleTime.TurnsIn(Model.BattleConfig.StarTime3), BattleTime.TurnsIn(Model.BattleConfig.StarTime2)];
        _hud.Turn = 1;
        _hud.SetWave(1, battlefield.EnemyTeam.Waves.Count);
        _hud.SettingsClicked += Model.ShowSettingsAction;
        _hud.ColorRulesClicked += Model.OpenColorAffinityAction;
        _hud.AutoPlay.OnValueChanged += AutoPlay;
        _hud.SpeedUp.OnValueChanged += SpeedUp;
        Model.PlayerSkillSelector.OnModeChanged += SkillModeChanged;
        DisposeOnUnbind(_creatureTurnsQueuePresenter.Setup(Model.OpenQueuePopupAction));

        _creaturePresenters.Setup(battlefield.HeroTeam, battlefield.EnemyTeam, CreatureInputEventHandler);
        _passiveEffectsPresenters.Setup(battlefield.EnemyTeam.AllCreatures());
        _heroesDragonPresenter.Setup(battlefield.HeroTeam.Dragon, DragonInputEventHandler);
        _enemiesDragonPresenter.Setup(battlefield.EnemyTeam.Dragon, DragonInputEventHandler);
        DisposeOnUnbind(_boostersPanel.Setup(Model.SelectBooster, battlefield.HeroTeam.Boosters,
            Model.PanelSettings.BoosterPanelVisibility == BoosterPanelVisibility.DISPLAY_ALL_SLOTS));
        _battlefieldBoard.Setup(battlefield, Model.GameInput);
        DisposeOnUnbind(_highlightManager.Setup(battlefield, Model.Highlights, _hud));
        _teamDamageCounterPresenter.Setup(Model.Rules.DisplayDamageCounter ? Model.CountDamage : null);

        _swapTileHintTimer = new(Model.PanelSettings.TimeToShowHint, Model.SwapTileHintsEnabled);
        _swapTileHintTimer.OnTimeEllapsed += ShowSwapTileHint;
        battlefield.TargetManager.OnManualTargetChanged += OnManualTargetChangedHandler;
        _gameBoardPresenter.OnEndSwap += ResetSwapTileHintTimer;
        Model.OnSwapTileHintsChanged += EnableSwapTileHints;
        Model.OnTilePowerHintsChanged += EnableTilePowerHints;
        Model.ToggleChanged += RefreshToggles;
        DisposeOnUnbind(Model.PanelSettingsObservable.Subscribe(SetUiVisibility));
        DisposeOnUnbind(_serverClock.Subscribe(ServerClockOnTick));
        ServerClockOnTick(_serverClock.CurrentServerTime);
        RefreshToggles();
    }

    protected override void UnbindModel()
    {
        _hud.SettingsClicked -= Model.ShowSettingsAction;
        _hud.ColorRulesClicked -= Model.OpenColorAffinityAction;
        _hud.AutoPlay.OnValueChanged -= AutoPlay;
        _hud.SpeedUp.OnValueChanged -= SpeedUp;
        Model.PlayerSkillSelector.OnModeChanged -= SkillModeChanged;
        Model.Battlefield.TargetManager.OnManualTargetChanged -= OnManualTargetChangedHandler;
        _gameBoardPresenter.OnEndSwap -= ResetSwapTileHintTimer;
        Model.OnSwapTileHintsChanged -= EnableSwapTileHints;
        Model.OnTilePowerHintsChanged -= EnableTilePowerHints;
        Model.ToggleChanged -= RefreshToggles;
        ClearTargets();
        _battlefieldOverlays.Cleanup();
        _battlefieldBoard.Cleanup();
        _passiveEffectsPresenters.Clear();
        _creaturePresenters.Dispose();
        _heroesDragonPresenter.Cleanup();
        _enemiesDragonPresenter.Cleanup();
        _prepareAttackEffectSystem.Dispose(false);
        _raidBossBreakWidget.Hide();
        _swapTileHintTimer = null;
    }
}
