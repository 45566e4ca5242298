namespace Thornvale.Client.Services.Battles;

/// <summary>How a battle is repeated.</summary>
/// <param name="HeroesChosen">Those who take the places of heroes with nothing left to learn, in this order.</param>
public sealed record MultiBattleOptions(int MaxBattles, IReadOnlyList<int> HeroesChosen, MultiBattleAdvancedAutoSellSettingsFilter AutoSell)
{
    public bool ContinueAfterAllHeroesLevelsMaxed { get; init; }
    public bool ContinueAfterLoseBattle { get; init; }
    public bool AutoRefillEnergy { get; init; }
}

/// <summary>What a run of battles has brought, and what it has cost.</summary>
/// <param name="HeroChangesSummary">The experience that each hero has gained.</param>
/// <param name="LostGear">The pieces for which there was no place.</param>
/// <param name="EndedByDefeat">More battles were to follow.</param>
/// <param name="EndedWithoutEnergy">There was none for the next battle.</param>
public sealed record MultiBattleSummaryData(int BattlesFinished, int MaxBattles,
    IReadOnlyList<RewardItem> PrizesSummary, IReadOnlyDictionary<int, int> HeroChangesSummary,
    int UsedEnergy, int UsedGems, int LostGear, bool EndedByDefeat, bool EndedWithoutEnergy);
