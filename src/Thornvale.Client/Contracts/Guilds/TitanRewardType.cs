namespace Thornvale.Client.Contracts.Guilds;

public enum TitanRewardType { INDIVIDUAL, GUILD }
