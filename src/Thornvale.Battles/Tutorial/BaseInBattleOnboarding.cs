using Thornvale.Battles.Window;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Panels;
using Thornvale.Combat.Rules;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Shared;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>
/// A battle that teaches. Its script waits for a moment of the battle, says something, lights something up, and waits again; in between the battle stands still.
/// The script ends with the battle, or as soon as what it asks for can't be done, and then the player goes on alone. Everything that it holds stands in a
/// <c>using</c>, so that it is given back however the script ends.
/// </summary>
public abstract class BaseInBattleOnboarding(BattleLessonServices services)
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

    /// <summary>What the battle shows and allows. The script adds what it explains.</summary>
    public BattlefieldPanelSettings Settings { get; } = new()
    {
        BoosterPanelVisibility = BoosterPanelVisibility.HIDE_ALL,
        BlockColorAffinityWindow = true, BlockQueuePopupWindow = true, BlockCreatureDetailsWindow = true, BlockDragonDetailsWindow = true, BlockTargetingEnemies = true,
        HideAttackQueue = true, HideWaveCounter = true, HideTurnCounter = true, HideColorAffinity = true, HideSettings = true, HideAutoplay = true, HideSpeedUp = true,
        HideSwapTileHints = true, HideChatIcon = true,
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
        try { await Play(); }
        catch (OperationCanceledException) when (script.IsCancellationRequested) { }
        catch (Exception e) { services.Log.Error("The lesson of a battle failed", e); }
        _script = null;
        _waiting = null;
        Set(settings => settings.BlockTargetingEnemies = settings.BlockAutoplay = false);
        Mark("FreePlay");
        GoOn();
    }

    /// <summary>Nobody is asked for what he can't do: the player goes on alone.</summary>
    void GiveUp(string reason)
    {
        services.Log.Warn($"{GetType().Name} ends early: {reason}");
        _script!.Cancel();
        _script.Token.ThrowIfCancellationRequested();
    }

    // What scripts are made of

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

    protected static bool OfHeroes(StartTurnAction turn) => turn.Attacker.Team == BattleTeam.HEROES;
    protected static bool OfEnemies(StartTurnAction turn) => turn.Attacker.Team == BattleTeam.ENEMIES;
    protected static bool IsMove(IBattleFieldAction action) => action is NextMoveAction or LastMoveAction;

    /// <summary>For the statistics.</summary>
    protected void Mark(string step) => services.Analytics.Send(step);

    /// <summary>Says something, and waits until the player has read it.</summary>
    /// <param name="words">The end of a text key; its first part has a header, too.</param>
    protected async Task Say(string words, PositionType position, float offset)
    {
        var read = new TaskCompletionSource();
        using (Speak(words, position, offset, onRead: () => read.TrySetResult())) await read.Task.WaitAsync(_script!.Token);
    }

    /// <summary>Says something until the result is disposed.</summary>
    /// <param name="dim">Without it the player can use everything meanwhile.</param>
    protected IDisposable Speak(string words, PositionType position, float offset, float dim = .6f, Action? onRead = null)
    {
        services.Dialogs.BeginDialog(new SimpleDialogPanel
        {
            Header = $"tutorial.dialogues.{words.Split('.')[0]}.header",
            Message = $"tutorial.dialogues.{words}",
            ContinueButtonLabel = onRead == null ? "" : "tutorial.button.ok",
            DefaultCloseAction = onRead,
            Position = position,
            Offset = offset,
            BackgroundDim = dim,
            Background = dim > 0 ? null : new("Tutorial", 50, RaycastTarget: false),
        }).Forget();
        return Hold(closesBoard: dim > 0);
    }

    protected string OfFirstHero(string words) => services.OfFirstHero(words);

    /// <summary>Leaves the player nothing but what is lit up.</summary>
    protected IDisposable Darken()
    {
        services.Dialogs.BeginDimmedBlocker(backgroundDim: .6f).Forget();
        return Hold(closesBoard: true);
    }

    IDisposable Hold(bool closesBoard)
    {
        Board?.BlockInput = closesBoard;
        return new GenericDisposable(() =>
        {
            Board?.BlockInput = false;
            services.Dialogs.EndDialog().Forget();
        });
    }

    /// <summary>Lifts a part of the screen out of the dark. The keys are those of the highlight manager.</summary>
    protected IDisposable Light(string key)
    {
        Screen.BattlefieldHighlights.Add(key);
        return new GenericDisposable(() => Screen.BattlefieldHighlights.Remove(key));
    }

    /// <summary>The same for what the player is to use. If he can't, the script ends.</summary>
    protected IDisposable Offer(string key)
    {
        var light = Light(key);
        if (services.Highlighter.OffersInput) return light;
        light.Dispose();
        GiveUp($"nothing to use for {key}");
        return light;
    }

    /// <summary>The player makes this swap and no other.</summary>
    /// <param name="words">End with it.</param>
    protected async Task Swap(string key, IDisposable? words = null)
    {
        var swap = TutorialSwap.All[key];
        using (words)
        using (Allow(swap.From, swap.To))
        using (Light(key))
            await Before<IBattleFieldAction>(IsMove);
        await After<IBattleFieldAction>(IsMove);
    }

    /// <summary>Somebody whose mana is full uses his skill.</summary>
    /// <param name="words">End with it.</param>
    protected async Task Cast(IDisposable words, string key = "first_hero_with_full_mana")
    {
        using (words)
        using (Offer(key))
            await Before<SkillAction>(skill => skill.ActiveSkill);
        await After<SkillAction>();
    }

    /// <summary>The enemy makes this swap and no other.</summary>
    protected async Task EnemySwap(BoardCell from, BoardCell to)
    {
        using (Allow(from, to)) await After<IBattleFieldAction>(IsMove);
    }

    /// <summary>The player makes his three swaps, then the enemy his own. The second battle and the third have the same board in other colours.</summary>
    /// <param name="battle">As the statistics know it.</param>
    protected async Task SwapInTurns(string battle)
    {
        foreach (var move in (int[])[1, 2, 3])
        {
            Mark($"{battle}_ForceMove_A_{move}");
            await Swap($"battle_2_match_a_{move}");
        }
        Set(settings => settings.BlockTargetingEnemies = false);
        await After<StartTurnAction>(OfEnemies);
        Mark($"{battle}_ForceMove_B_1");
        await EnemySwap(new(1, 3), new(2, 2));
        Mark($"{battle}_ForceMove_B_2");
        await EnemySwap(new(5, 4), new(4, 4));
        Mark($"{battle}_ForceMove_B_3");
        await EnemySwap(new(6, 1), new(6, 2));
    }

    /// <summary>A swap that would match nothing is not what the script speaks of: something has changed the board.</summary>
    IDisposable Allow(BoardCell from, BoardCell to)
    {
        Board!.AddRestrictedMove(from, to);
        Battle.GameBoard.PreviewSwap(from, to, out _, out var matches, out _);
        if (_movesLeft > 0 && matches) return new GenericDisposable(Board.ClearRestrictedMoves);
        Board.ClearRestrictedMoves();
        GiveUp($"{from} and {to} match nothing");
        throw new InvalidOperationException();
    }

    /// <summary>Fills somebody's mana, which is shown when the turn begins.</summary>
    protected static void Fill(CreatureBattleState creature, StartTurnAction turn, int mana = ManaSkillInvoker.MAX_MANA) =>
        ManaSystem.ApplyManaFromTutorial(creature, Math.Max(0, mana - creature.Mana), turn.Changes);

    /// <summary>Shows or allows something more.</summary>
    protected void Set(Action<BattlefieldPanelSettings> change)
    {
        change(Screen.PanelSettings.Value);
        Screen.PanelSettings.NotifyChange();
    }
}
