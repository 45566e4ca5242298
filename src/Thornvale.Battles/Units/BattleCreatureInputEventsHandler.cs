namespace Thornvale.Battles.Units;

/// <summary>Tells the battle that the player tapped or held a creature.</summary>
public sealed class BattleCreatureInputEventsHandler : LongPressButton
{
    CreatureBattleState? _creature;
    CreatureInputEventHandler? _inputEventHandler;

    protected override void Awake()
    {
        Clicked += () => Report(CreatureInputEventType.SELECT);
        LongPressed += () => Report(CreatureInputEventType.DETAILS);
    }

    public void Setup(CreatureBattleState creature, CreatureInputEventHandler? inputEventHandler, bool interactable) =>
        (_creature, _inputEventHandler, Interactable) = (creature, inputEventHandler, interactable);

    public void Cleanup() => (_creature, _inputEventHandler) = (null, null);

    void Report(CreatureInputEventType eventType)
    {
        if (_creature != null) _inputEventHandler?.Invoke(_creature, eventType);
    }
}
