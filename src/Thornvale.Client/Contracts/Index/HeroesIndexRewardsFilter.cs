namespace Thornvale.Client.Contracts.Index;

public enum HeroesIndexRewardsFilter { NONE, HEROES_WITH_REWARDS, FAMILIES_WITH_REWARDS }
