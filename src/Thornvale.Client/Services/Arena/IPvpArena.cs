namespace Thornvale.Client.Services.Arena;

/// <summary>
/// The player's arena: where he stands, who is offered to him, his defence, and what he has won. All of it is read from the present gamestate. What he asks for
/// returns its result to the button.
/// </summary>
public interface IPvpArena
{
    bool IsSignedUp { get; }

    int CurrentRankingPoints { get; }
    int CurrentRankingPlace { get; }
    string CurrentLeagueId { get; }
    /// <summary>Empty in the highest one.</summary>
    string NextLeagueId { get; }

    string CurrentCycleId { get; }
    /// <summary>From 0.</summary>
    int CurrentCycleNumber { get; }
    /// <summary>In the break between two cycles it lies ahead.</summary>
    long CurrentCycleStartTimestamp { get; }
    long CurrentCycleEndTimestamp { get; }
    /// <summary>One cycle is over and the next one has not begun.</summary>
    bool IsBreak { get; }
    string CurrentSeasonId { get; }
    /// <summary>Names its picture.</summary>
    string CurrentSeasonViewId { get; }
    long CurrentSeasonEndTimestamp { get; }

    /// <summary>The player has not been told yet.</summary>
    bool IsNewCycleStarted { get; }
    bool IsNewSeasonStarted { get; }

    /// <summary>What waits for him; nothing when he has taken it.</summary>
    PvpReward? CycleReward { get; }
    PvpReward? SeasonReward { get; }

    int WinStreakLevel { get; }
    /// <summary>By user id.</summary>
    IReadOnlyDictionary<int, SimpleOpponentInfo> Opponents { get; }
    long FreeRefreshOpponentsTimestamp { get; }

    string DefenseBackground { get; }
    IReadOnlyCollection<string> AvailableDefenseBackgrounds { get; }

    Task<Result> SignUp();
    /// <param name="freeRefresh">Refused when none is due; a paid one costs what the configuration says.</param>
    Task<Result> RefreshOpponents(bool freeRefresh);
    Task<Result> MarkNewCycleAsSeen();
    /// <returns>Nothing when none waits.</returns>
    Task<Result<List<RewardItem>>> ClaimCycleReward();
    Task<Result<List<RewardItem>>> ClaimSeasonReward();
    /// <summary>The best players, from a place on. The list may end sooner, and also go on further.</summary>
    Task<Result<List<SimpleOpponentInfo>>> GetRanking(int limit, int offset, CancellationToken cancel = default);

    Task<Result> SetDefenseTeamHeroes(IReadOnlyList<int> heroes, int leaderSlot);
    Task<Result> SetDefenseTeamDragon(int dragonId);
    Task<Result> SetDefenseTeamBackground(string background);
    Task<Result> UnlockDefenseBackground(string background);
}
