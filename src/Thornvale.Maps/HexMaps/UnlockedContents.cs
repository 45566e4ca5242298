using Thornvale.Client.Services.Guilds;
using WindowAction = Thornvale.Client.Analytics.GamePreparationEvents.ContentWindowAction;

namespace Thornvale.Maps.HexMaps;

/// <summary>Introduces what places on the maps have opened, and leads there.</summary>
public sealed class UnlockedContents(ApplicationFeaturesMap features, FeatureGuide guide, GuildInvitation guilds, AnalyticsManager analytics)
{
    /// <summary>Also those of which the server doesn't want to know.</summary>
    readonly HashSet<Destination> _introduced = [];

    /// <summary>Its window is open.</summary>
    public bool IsIntroducing { get; private set; }

    /// <summary>A feature that the game does not have yet counts as none.</summary>
    Destination? Find(IEnumerable<string> tags) => features.OpenedBy(tags) is { } destination && guide.Exists(destination) ? destination : null;

    public bool LeadsSomewhere(IEnumerable<string> tags) => Find(tags) != null;

    public bool NeedsIntroduction(IEnumerable<string> tags) =>
        Find(tags) is { } destination && !_introduced.Contains(destination) && guide.NeedsIntroduction(destination);

    public void GoTo(IEnumerable<string> tags)
    {
        if (Find(tags) is { } destination) guilds.GoTo(destination).Forget();
    }

    /// <returns>Whether the player has left for it.</returns>
    public async Task<bool> Introduce(HexMapTileConfig tile, string mapId)
    {
        var destination = Find(tile.Tags)!;
        Report(WindowAction.VIEW);
        _introduced.Add(destination);
        IsIntroducing = true;
        bool goes;
        try { goes = await guide.Introduce(destination); }
        finally { IsIntroducing = false; }
        Report(goes ? WindowAction.GO : WindowAction.CLOSE);
        if (goes) guilds.GoTo(destination).Forget();
        return goes;

        void Report(WindowAction action) => analytics.Send(
            analytics.GamePreparationEvents.UnlockContentEvent(action, destination.Introduction.ToString(), mapId, tile.Name, tile.Axial));
    }
}
