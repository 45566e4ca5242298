using Thornvale.Battles.Window;

namespace Thornvale.Battles.Tutorial;

/// <summary>
/// A battle that teaches. Its script waits for a moment of the battle, says something, lights something up, and waits again; in between the battle stands still.
/// The script ends with the battle, or as soon as what it asks for can't be done, and then the player goes on alone. Everything that it holds stands in a
/// <c>using</c>, so that it is given back however the script ends.
/// </summary>
public abstract partial class BaseInBattleOnboarding(BattleLessonServices services)
{
    CancellationTokenSource? _script;
    Waiting? _waiting;

    /// <summary>Completes when the battle may go on.</summary>
    TaskCompletionSource? _standstill;
    int _movesLeft;

    /// <summary>What the script waits for: something that is about to be shown, or has been.</summary>
    sealed record Waiting(bool Shown, Func<object, bool> IsMeant, TaskCompletionSource<object> Came);

    /// <summary>Deals the tiles of which the script speaks.</summary>
    public TutorialCustomBoard? Board { get; protected init; }

    /// <summary>The player has heard all of it.</summary>
    public event Action? Taught;

    /// <summary>What the battle shows and allows. At first the player sees only what the script has explained.</summary>
    public BattlefieldPanelSettings Settings { get; protected init; } = new()
    {
        BoosterPanelVisibility = BoosterPanelVisibility.HIDE_ALL,
        BlockColorAffinityWindow = true, BlockQueuePopupWindow = true, BlockTargetingEnemies = true,
        BlockCreatureDetailsWindow = true, BlockDragonDetailsWindow = true,
        HideAttackQueue = true, HideWaveCounter = true, HideTurnCounter = true, HideColorAffinity = true,
        HideSettings = true, HideAutoplay = true, HideSpeedUp = true, HideSwapTileHints = true, HideChatIcon = true,
        TimeToShowHint = .5f, Music = BattlefieldMusic.TUTORIAL,
    };

    protected IBattlefieldMediator Screen { get; private set; } = null!;
    protected IBattlefield Battle { get; private set; } = null!;

    protected abstract Task Play();

    // The battle tells what happens

    /// <param name="cancel">The screen has gone.</param>
    public Task BeforeAction(IBattlefieldMediator screen, IBattlefield battle, IBattleFieldAction action, CancellationToken cancel)
    {
        if (action is BattleStarted)
        {
            (Screen, Battle) = (screen, battle);
            Run(cancel).Forget();
        }
        if (action is EndGameAction) _script?.Cancel();
        _movesLeft = action switch { StartTurnAction turn => turn.MovesLimit, NextMoveAction move => move.MovesLeft, LastMoveAction => 0, _ => _movesLeft };
        return Reach(action, shown: false);
    }

    public Task AfterAction(IBattleFieldAction action)
    {
        if (action is EndGameAction end) Mark(end.BattleResult.ToString());
        return Reach(action, shown: true);
    }

    /// <summary>The player did something that is no action of the battle.</summary>
    public void Hear(object inputEvent) => Reach(inputEvent, shown: true).Forget();

    Task Reach(object moment, bool shown)
    {
        if (_waiting is not { } waiting || waiting.Shown != shown || !waiting.IsMeant(moment)) return Task.CompletedTask;
        _waiting = null;
        _standstill = new(TaskCreationOptions.RunContinuationsAsynchronously);
        var standstill = _standstill.Task;
        waiting.Came.TrySetResult(moment);
        return standstill;
    }

    void GoOn()
    {
        _standstill?.TrySetResult();
        _standstill = null;
    }

    async Task Run(CancellationToken cancel)
    {
        using var script = _script = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        try
        {
            await Play();
            Mark("FreePlay");
            Taught?.Invoke();
        }
        catch (OperationCanceledException) when (script.IsCancellationRequested) { }
        catch (Exception e) { services.Log.Error("The lesson of a battle failed", e); }
        _script = null;
        _waiting = null;
        Set(settings => settings.BlockTargetingEnemies = settings.BlockAutoplay = false);
        GoOn();
    }

    /// <summary>Nobody is asked for what he can't do: the player goes on alone.</summary>
    protected void GiveUp(string reason)
    {
        services.Log.Warn($"{GetType().Name} ends early: {reason}");
        Mark("FreePlay");
        _script!.Cancel();
        _script.Token.ThrowIfCancellationRequested();
    }

    /// <summary>The battle goes on until this is about to be shown.</summary>
    protected Task<T> Before<T>(Func<T, bool>? isMeant = null) where T : class => Wait(shown: false, isMeant);

    /// <summary>The battle goes on until this has been shown, or the player has done it.</summary>
    protected Task<T> After<T>(Func<T, bool>? isMeant = null) where T : class => Wait(shown: true, isMeant);

    async Task<T> Wait<T>(bool shown, Func<T, bool>? isMeant) where T : class
    {
        var came = new TaskCompletionSource<object>();
        _waiting = new(shown, moment => moment is T it && isMeant?.Invoke(it) != false, came);
        GoOn();
        return (T)await came.Task.WaitAsync(_script!.Token);
    }
}
