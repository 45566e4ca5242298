using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Units;

/// <summary>Tells the battle that the player tapped or held a dragon's badge.</summary>
public sealed class BattleDragonInputEventsHandler : LongPressButton
{
    [Inject(Optional = true)] IBattleDetails? _details = null;
    TeamCommander? _teamCommander;
    DragonInputEventHandler? _inputEventHandler;

    /// <summary>Without details to tell, a long press is a tap.</summary>
    protected override void Awake()
    {
        Clicked += () => _inputEventHandler?.Invoke(_teamCommander, DragonInputEventType.SELECT);
        if (_details != null) LongPressed += () => _inputEventHandler?.Invoke(_teamCommander, DragonInputEventType.DETAILS);
    }

    public void Setup(TeamCommander? teamCommander, DragonInputEventHandler inputEventHandler) =>
        (_teamCommander, _inputEventHandler) = (teamCommander, inputEventHandler);
    public void Cleanup() => (_teamCommander, _inputEventHandler) = (null, null);
}
