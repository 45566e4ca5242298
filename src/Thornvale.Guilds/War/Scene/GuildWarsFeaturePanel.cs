namespace Thornvale.Guilds.War;

/// <summary>The screens of the war.</summary>
public enum GuildWarsFeaturePanel { WAR, CASTLE, MEMBERS, REWARDS, SHOP, ADD_TEAM, FIELD_TEAMS_EDIT, SELECT_FIELD_TEAMS, SELECT_FIGHT, HEROES }
