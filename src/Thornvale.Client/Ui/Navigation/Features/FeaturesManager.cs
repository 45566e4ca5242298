using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Whether the player has unlocked a feature, and if not, the place that unlocks it.</summary>
public sealed class FeaturesManager(Gamestate gamestate, GameConfig config, ApplicationFeaturesMap features, RegionService regionService)
{
    public bool IsFeatureUnlocked(string feature, object? parameters) => feature == ApplicationFeatures.HEX_MAP
        ? (HexSceneParameters?)parameters is { HexMapKey: var map } && regionService.IsUnlocked(map.Id, map.Difficulty)
        : features.NeededFor(feature, parameters) is not { } destination || IsReached(destination);

    /// <summary>Whether the player has opened it, be it in the game yet or not.</summary>
    public bool IsReached(Destination destination) => destination.Parameters is HexSceneParameters
        ? IsFeatureUnlocked(destination.Feature, destination.Parameters)
        : destination.Content == ContentType.NONE || gamestate.OnBoardProgress.IsUnlocked(destination.Content);

    /// <summary>The feature itself when it is unlocked, and otherwise where the player goes to unlock it.</summary>
    /// <returns>False when there is no such place.</returns>
    public bool TryFallbackFeature(string feature, object? parameters, out (string Feature, object? Parameters) output)
    {
        output = (feature, parameters);
        if (IsFeatureUnlocked(feature, parameters)) return true;
        if (PlaceThatOpens(feature, parameters) is { } place) return TryFallbackFeature(ApplicationFeatures.HEX_MAP, place, out output);
        output = parameters is HexSceneParameters closed
            ? (ApplicationFeatures.REGION_MAP, new RegionMapParameters { Mode = BattleType.HEX_MAP, CenterOnRegion = closed.HexMapKey.Id })
            : ("", null);
        return output.Feature != "";
    }

    HexSceneParameters? PlaceThatOpens(string feature, object? parameters)
    {
        if (feature == ApplicationFeatures.HEX_MAP)
        {
            return parameters is HexSceneParameters { HexMapKey: var map } && regionService.TryGetUnlockHex(map.Id, map.Difficulty, out var unlock)
                ? new(unlock.MapId, unlock.Difficulty, unlock.HexName) : null;
        }
        if (features.NeededFor(feature, parameters) is not { Region.Length: > 0 } closed) return null;
        var place = config.HexMapsConfig.GetHexMapConfig(closed.Region)?.Tiles.Find(tile => tile.Tags.Contains(closed.Tag));
        return new(closed.Region, Difficulty.NORMAL, place?.Name ?? "");
    }
}
