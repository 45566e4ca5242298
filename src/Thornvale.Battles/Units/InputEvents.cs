namespace Thornvale.Battles.Units;

public enum CreatureInputEventType { SELECT, DETAILS, OVERKILL_INFO }

public enum DragonInputEventType { SELECT, DETAILS }

public delegate void CreatureInputEventHandler(CreatureBattleState creature, CreatureInputEventType eventType);

/// <param name="teamCommander">Nothing when the side has no dragon.</param>
public delegate void DragonInputEventHandler(TeamCommander? teamCommander, DragonInputEventType eventType);
