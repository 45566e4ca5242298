namespace Thornvale.Client.Ui.Navigation;

/// <summary>An element with stages, such as a battle, tells in which of them the player is.</summary>
public interface INavigationElementStageDetails
{
    bool IsTeamSelection { get; }
}
