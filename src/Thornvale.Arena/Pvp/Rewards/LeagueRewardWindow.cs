namespace Thornvale.Arena.Pvp;

/// <summary>How far the player has come in a cycle or a season that is over. Its prizes follow.</summary>
public sealed class LeagueRewardWindow(WindowStack windowStack) : IQuestion<bool>
{
    public required bool IsCycleReward { get; init; }
    public required PvpReward Reward { get; init; }

    public Task Close() => windowStack.Answer(this, true);
}
