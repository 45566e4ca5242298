namespace Thornvale.Client.Services.Arena;

/// <summary>The player as others see him: in the frame of his league.</summary>
public sealed class OwnProfile(Gamestate gamestate, PvpArena arena)
{
    public ProfileInfo Get() => gamestate.Commander.ToProfileInfo(gamestate.SpecialItems, arena.Current.IsSignedUp ? arena.Current.CurrentLeagueId : "");
}
