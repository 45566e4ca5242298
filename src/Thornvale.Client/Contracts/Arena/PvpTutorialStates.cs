namespace Thornvale.Client.Contracts.Arena;

// Each part of the arena explains itself on the first visit, step by step.

public enum PvpMainPanelTutorialState { NONE, DEFENSE, HISTORY, RANKING, LEAGUES, INFO, FINISHED = 1000 }

public enum PvpBattleTabTutorialState { NONE, INTRO, RANK, POINTS, POINTS_INCREASE, CURRENCY, FIGHT, FINISHED = 1000 }

public enum PvpCrystaliumTabTutorialState { NONE, INTRO, CURRENCY, STATS, COLOR, RESPEC, INFO, FINISHED = 1000 }
