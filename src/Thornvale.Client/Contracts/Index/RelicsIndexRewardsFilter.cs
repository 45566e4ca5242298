namespace Thornvale.Client.Contracts.Index;

public enum RelicsIndexRewardsFilter { NONE, RELICS_WITH_REWARDS }
