namespace Thornvale.Battles.Units;

/// <summary>Tells the battle that the player tapped or held a dragon's badge.</summary>
public sealed class BattleDragonInputEventsHandler : LongPressButton
{
    TeamCommander? _teamCommander;
    DragonInputEventHandler? _inputEventHandler;

    protected override void Awake()
    {
        Clicked += () => _inputEventHandler?.Invoke(_teamCommander, DragonInputEventType.SELECT);
        LongPressed += () => _inputEventHandler?.Invoke(_teamCommander, DragonInputEventType.DETAILS);
    }

    public void Setup(TeamCommander? teamCommander, DragonInputEventHandler inputEventHandler) =>
        (_teamCommander, _inputEventHandler) = (teamCommander, inputEventHandler);
    public void Cleanup() => (_teamCommander, _inputEventHandler) = (null, null);
}
