using Thornvale.Client.Services.Community;

namespace Thornvale.Social.Profile;

/// <summary>The ways to other players outside the game, and to the library.</summary>
public sealed class CommunityPanel(CommunityPlaces places, ApplicationNavigation navigation, AnalyticsManager analytics) : SelectableModelBase, IProfileTab, IChanges
{
    public event Action? OnChange;

    public PlayerProfileTab Tab => PlayerProfileTab.COMMUNITY;
    public IReadOnlyList<string> Places => [.. places.Names];
    public bool HasGift(string place) => places.HasGift(place);

    public async Task Visit(string place)
    {
        var visit = places.Visit(place);
        OnChange?.Invoke();
        await visit;
        OnChange?.Invoke();
    }

    public void OpenInstructions()
    {
        analytics.Send(analytics.SettingsEvents.CommunityUseEvent("how_to_play"));
        navigation.OpenLibrary();
        analytics.Send(analytics.GamePreparationEvents.LibraryOpen("Fast_help"));
    }
}
