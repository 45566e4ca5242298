using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Ui.Teams;

/// <summary>Whose team the player changes: a battle that waits for it, or whoever else keeps one.</summary>
public interface ITeamOwner
{
    /// <summary>As it is. Only <see cref="Save"/> changes it.</summary>
    Team Team { get; }

    /// <summary>Who may stand in it.</summary>
    TeamRules Rules { get; }

    /// <summary>What comes along; the player's own boosters where it says nothing else.</summary>
    IBoosterStock? Boosters => null;

    /// <summary>Whom it will meet, or an <see cref="OpponentsNote"/>. The presenter of the model's type shows it while the player chooses.</summary>
    object? Opponents { get; }

    /// <summary>The player knows it by its number.</summary>
    bool HasNumber => true;

    /// <returns>If it fails, the editor stays open with what was chosen.</returns>
    Task<Result> Save(Team team);
}
