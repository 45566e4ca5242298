using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Units;

public enum CreatureInputEvent { SELECT, DETAILS, OVERKILL_INFO }

public delegate void CreatureInputEventHandler(CreatureBattleState creature, CreatureInputEvent eventType);

public delegate void DragonInputEventHandler(TeamCommander dragon, CreatureInputEvent eventType);
