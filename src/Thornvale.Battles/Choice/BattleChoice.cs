using Thornvale.Battles.Result;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Shared;

namespace Thornvale.Battles.Choice;

/// <summary>The battles to choose from, and the battle mode that runs the chosen one: from the battle to its result and back.</summary>
public sealed class BattleChoice(
    IReadyBattles battles,
    Func<BattlefieldPanelParameters, GenericBattlefieldPanel> createPanel,
    ExclusivePanelManager panels,
    RootSceneHelper rootSceneHelper,
    ApplicationNavigation navigation,
    ILog log) : IBattlefieldMediator
{
    public const string FEATURE = ApplicationFeatures.CAMPAIGN_BATTLE; // until the battle modes are there

    ReadyBattle? _battle;
    BattleStatus _result;
    int _stars;

    public IReadOnlyList<ReadyBattle> Battles => battles.All;
    public Observable<BattlefieldPanelSettings> PanelSettings { get; } = new(new());
    public ObservableSet<string> BattlefieldHighlights { get; } = new();
    public Observable EnableAutoplay { get; } = new();

    public void Start(ReadyBattle battle)
    {
        _battle = battle;
        PanelSettings.Value.Music = battle.IsTitan ? BattlefieldMusic.RAID_BOSS : BattlefieldMusic.STANDARD_RANDOM;
        log.Info($"Battle {battle.Config.BattleKey.Id} begins");
        rootSceneHelper.SetupFullScreen(createPanel(new()
        {
            BattleGuid = Guid.NewGuid().ToString(),
            HexMapId = battle.Config.BattleKey.Id,
            Battlefield = battles.Create(battle),
            BattleConfig = battle.Config,
            Rules = new() { Revive = new(!battle.IsTitan, battle.Config.Revive), DisplayDamageCounter = battle.IsTitan },
            BattlefieldMediator = this,
        })).Forget();
    }

    public void Leave() => navigation.GoBack();
    public void RequestChatPanelAction() { }

    /// <summary>The quicker the victory, the more stars.</summary>
    public Task SubmitBattleResults(BattleStatus battleResult, int timeElapsed, int turns)
    {
        var config = _battle!.Config;
        _result = battleResult;
        _stars = battleResult != BattleStatus.WON ? 0 : timeElapsed <= config.StarTime3 ? 3 : timeElapsed <= config.StarTime2 ? 2 : 1;
        log.Info($"Battle {config.BattleKey.Id} ends after {timeElapsed} s and {turns} turns: {battleResult}");
        return Task.CompletedTask;
    }

    public void FinishBattleAction() =>
        panels.SwitchTo(new BattleResultPanel(_battle!.Config.BattleType, _result, _stars, () => navigation.GoToFeature(FEATURE).Forget())).Forget();

    public Task PreBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel) => Task.CompletedTask;
    public Task PostBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel) => Task.CompletedTask;
    public void SubmitInputEvent(object inputEvent) { }
}
