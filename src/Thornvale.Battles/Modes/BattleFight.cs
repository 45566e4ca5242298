using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;

namespace Thornvale.Battles.Modes;

/// <summary>
/// One battle, from the request that starts it until the server knows its end; for the battle screen, the mode. A kind of battle says what the server is asked
/// and told, and may set the screen up or step in between two actions.
/// </summary>
/// <param name="lesson">Leads a newcomer through it.</param>
public abstract class BattleFight(BattleRun run, BattleModeServices services, BaseInBattleOnboarding? lesson = null) : IBattlefieldMediator
{
    protected BattleRun Run => run;
    protected BattleModeServices Services => services;
    protected BaseInBattleOnboarding? Lesson => lesson;

    /// <summary>Nothing before the server has started it.</summary>
    public BattleInProgress? Battle { get; set; }

    /// <summary>The battle screen is done.</summary>
    public event Action? Left;

    public Observable<BattlefieldPanelSettings> PanelSettings { get; } = new(lesson?.Settings ?? new());
    public ObservableSet<string> BattlefieldHighlights { get; } = new();
    public Observable EnableAutoplay { get; } = new();

    /// <summary>How the heroes enter; usually they just do.</summary>
    protected virtual string StartSequence => "";

    /// <summary>Has the server start the battle, and makes it ready.</summary>
    public async Task<Result<BattleInProgress>> Load()
    {
        var started = await Start();
        Battle = started.Data;
        return started;
    }

    protected abstract Task<Result<BattleInProgress>> Start();

    public void Begin()
    {
        services.Log.Info($"Battle {run.Config.BattleKey.Id} begins");
        Begins(Battle!);
    }

    protected virtual void Begins(BattleInProgress battle) { }

    public GenericBattlefieldPanel CreateScreen() => services.CreateBattlefield(new()
    {
        BattleGuid = Battle!.BattleGuid,
        HexMapId = run.HexMapId,
        StartSequenceId = StartSequence,
        Battlefield = Battle.Battlefield,
        BattleConfig = run.Config,
        Rules = Battle.Rules,
        BattlefieldMediator = this,
    });

    public void RequestChatPanelAction() => services.Chat?.OpenOverlay();

    public virtual Task PreBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel) =>
        lesson?.BeforeAction(this, Battle!.Battlefield, action, cancel) ?? Task.CompletedTask;

    public Task PostBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel) => lesson?.AfterAction(action) ?? Task.CompletedTask;
    public void SubmitInputEvent(object inputEvent) => lesson?.Hear(inputEvent);
    public void FinishBattleAction() => Left?.Invoke();

    /// <summary>A fight is not lost because the server could not be told: the player may try again as often as he likes.</summary>
    public async Task SubmitBattleResults(BattleStatus battleResult, int timeElapsed, int turns)
    {
        services.Log.Info($"Battle {run.Config.BattleKey.Id} ends after {timeElapsed} s and {turns} turns: {battleResult}");
        while (true)
        {
            var finished = await services.Processing.During(() => Finish(battleResult, timeElapsed, turns),
                animation: ProcessingPanel.AnimationType.RESULT_WAIT);
            if (finished.Success || run.Fight != this) return;
            services.Log.Error($"BattleError (battleId: {Battle!.BattleGuid}): {finished.Error}");
            var question = ConfirmWindow2.Create(services.WindowStack, "battle.not_sent.title", "battle.not_sent.text",
                ButtonConfigHelper.Quit("battle.not_sent.leave"), ButtonConfigHelper.Ok("battle.not_sent.again"), disableDefaultClose: true);
            if (await services.WindowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2) continue;
            run.Error = finished.Error;
            return;
        }
    }

    /// <summary>Tells the server how it ended, and keeps what that has brought. Whoever was led away meanwhile hears no more of it.</summary>
    public async Task<Result<BattleResults>> Finish(BattleStatus result, int seconds, int turns)
    {
        var finished = await Report(Battle!, result, seconds, turns);
        if (!finished.Success || run.Fight != this) return finished;
        run.Statistics.Add(BattleStatsData.Of(Battle!.Battlefield, run.Config.BattleType, Battle.BattleGuid, result));
        (run.Results, run.Fight) = (finished.Data, null);
        Ended(Battle, finished.Data!);
        run.FirstGame = false;
        return finished;
    }

    protected abstract Task<Result<BattleResults>> Report(BattleInProgress battle, BattleStatus result, int seconds, int turns);
    protected virtual void Ended(BattleInProgress battle, BattleResults results) { }
}
