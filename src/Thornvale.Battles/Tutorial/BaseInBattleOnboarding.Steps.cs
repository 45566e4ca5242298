using Thornvale.Battles.Window;
using Thornvale.Combat.Rules;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>What scripts are made of.</summary>
public abstract partial class BaseInBattleOnboarding
{
    /// <summary>Seconds in which the player sees what a skill has done, before it gets dark again.</summary>
    const float Applause = .8f;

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
        if (services.Highlighter.Offered.Any()) return light;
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
        if (Battle.EnemyTeam.HasAliveCreature()) await services.Loop.Delay(Applause, _script!.Token);
    }

    /// <summary>The enemy makes this swap, if it matches anything.</summary>
    protected async Task EnemySwap(BoardCell from, BoardCell to)
    {
        using (TryAllow(from, to)) await After<IBattleFieldAction>(IsMove);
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
        if (!OfEnemies(await Before<StartTurnAction>())) return; // they have fallen, and others have come
        await After<StartTurnAction>();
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
        if (TryAllow(from, to) is { } allowed) return allowed;
        GiveUp($"{from} and {to} match nothing");
        throw new InvalidOperationException();
    }

    GenericDisposable? TryAllow(BoardCell from, BoardCell to)
    {
        Board!.AddRestrictedMove(from, to);
        Battle.GameBoard.PreviewSwap(from, to, out _, out var matches, out _);
        if (_movesLeft > 0 && matches) return new(Board.ClearRestrictedMoves);
        Board.ClearRestrictedMoves();
        return null;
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
