using Thornvale.Battles.Modes;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Battles.Outcome;

/// <summary>What a fight in the arena has done to the player's standing.</summary>
/// <param name="previousLeagueId">Where he stood before.</param>
/// <param name="team">His heroes.</param>
public sealed class PvpBattleResultPanel(BattleResults results, PvpArena arena, string previousLeagueId, IReadOnlyList<Creature> team,
    ItemTooltipHelper items, Action onCompleted)
{
    public BattleStatus BattleResult => results.Result;
    public IReadOnlyList<RewardItem> Rewards => results.Prizes;
    public int ArenaPointsChange => results.Duel!.ScoreChange;
    public int WinStreakPoints => results.Duel!.WinStreakPoints;
    public IReadOnlyList<Creature> Team => team;
    public string PreviousLeagueId => previousLeagueId;

    // He stands there now, whatever comes while he looks at it.
    public string CurrentLeagueId { get; } = arena.Current.CurrentLeagueId;
    public int CurrentPoints { get; } = arena.Current.CurrentRankingPoints;
    public int CurrentRank { get; } = arena.Current.CurrentRankingPlace;
    public int WinStreakLevel { get; } = arena.Current.WinStreakLevel;

    /// <returns>Whether the player has sold it.</returns>
    public Task<bool> OpenPrize(RewardItem prize) =>
        items.TellAbout(prize, CreatureWindowLocation.PVP, EquipmentObtainAnalyticHelper.From.Battle(BattleType.PVP_OFFENSE, Difficulty.UNDEFINED));
    public void CompletedAction() => onCompleted();
}
