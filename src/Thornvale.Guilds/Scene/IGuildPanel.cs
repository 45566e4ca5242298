using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Guilds;

/// <summary>The model of a page. Register it as a service, and the guild has a tab for it.</summary>
public interface IGuildPanel
{
    bool Shows(GuildsScenePanelTab tab);

    /// <summary>In place of the main bar below.</summary>
    CustomActionBottomBar? BottomBar => null;
}
