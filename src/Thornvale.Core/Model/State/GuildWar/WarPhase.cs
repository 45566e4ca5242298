namespace Thornvale.Core.Model.State;

public enum WarPhase { UNDEFINED, UNAVAILABLE, PRE_SIGN_UP, POST_SIGN_UP, PREPARATION, PLANNING, WAR, FINISHED }
