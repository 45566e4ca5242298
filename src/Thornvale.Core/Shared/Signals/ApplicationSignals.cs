namespace Thornvale.Core.Shared.Signals;

/// <summary>A reply or push was merged into the gamestate; it carries the message's route.</summary>
public sealed record OnGamestateChangedSignal(string Message);

/// <summary>A request is on its way on which the player waits.</summary>
public sealed record OnDecisionSentSignal(Task Answer);

/// <summary>The player has stayed until the game's next day.</summary>
public sealed record OnNewDaySignal;

public sealed record OnGuildChangedSignal;

/// <summary>The player's guild was merged with a full state.</summary>
public sealed record OnFullGuildChangedSignal;

public sealed record OnConfigChangedSignal;

/// <summary>A setting of this computer has another value than before.</summary>
public sealed record OnLocalSettingsChangedSignal;

public sealed record OnConnectionStateChangedSignal(OnConnectionStateChangedSignal.StateType State)
{
    public enum StateType { NONE, CONNECTING, READY, DISCONNECTED, RECONNECTING }

    public bool Connected => State == StateType.READY;
    public bool Disconnected => State == StateType.DISCONNECTED;
    public bool ConnectingInProgress => State is StateType.RECONNECTING or StateType.CONNECTING;
}

public sealed record OnAccountChangedSignal;

public sealed record OnWarPhaseChangedSignal(string WarId, WarPhase WarPhase);

public sealed record OnJoinedChatChannelSignal;

/// <summary>In Unix seconds.</summary>
public sealed record MaintananceModeStart(long MaintenanceFinishTimestamp);

public sealed record OnGoBackWillBeDisabled;
