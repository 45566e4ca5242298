namespace Thornvale.Battles.Window;

/// <summary>The battle mode behind a battle, as the screen sees it.</summary>
public interface IBattlefieldMediator
{
    Observable<BattlefieldPanelSettings> PanelSettings { get; }

    /// <summary>The parts of the screen that stand out.</summary>
    ObservableSet<string> BattlefieldHighlights { get; }

    /// <summary>Raised to switch autoplay on.</summary>
    Observable EnableAutoplay { get; }

    void RequestChatPanelAction();

    /// <summary>Completes when the mode has reported the battle.</summary>
    Task SubmitBattleResults(BattleStatus battleResult, int timeElapsed, int turns);

    /// <summary>The screen is done; the mode shows what comes next.</summary>
    void FinishBattleAction();

    /// <summary>Awaited before the screen plays an action.</summary>
    Task PreBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel);

    /// <summary>Awaited after the screen has played an action.</summary>
    Task PostBattlefieldActionHandler(IBattleFieldAction action, CancellationToken cancel);

    /// <summary>Tells what the player did: one of the records below.</summary>
    void SubmitInputEvent(object inputEvent);
}

public sealed record CreatureClicked(CreatureBattleState Creature, bool ConfirmSelectionMode, bool GameInputEnabled);
public sealed record CreatureTargeted(CreatureBattleState Creature);
public sealed record BoosterClicked;
public sealed record AutoplayClicked;
