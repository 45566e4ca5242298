namespace Thornvale.Client.Contracts.Altar;

/// <summary>Whether a hero can go into a fusion, and what keeps him from it.</summary>
public enum FusionPanelIngredientStatus { READY, MISSING_ASCENSION, MISSING_LEVEL, NONE, LOCKED, TRAINING, PVP, GUILD_WAR_DEFENCE_HERO }
