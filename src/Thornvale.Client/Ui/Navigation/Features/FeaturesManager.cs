using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Whether the player has unlocked a feature, and if not, the place that unlocks it.</summary>
public sealed class FeaturesManager(Gamestate gamestate, RegionService regionService)
{
    const int CrystaliumTab = 5;

    public bool IsFeatureUnlocked(string feature, object? parameters) => feature switch
    {
        ApplicationFeatures.MISSIONS => Has(ContentType.QUEST),
        ApplicationFeatures.SPARRING or ApplicationFeatures.SET_SPARRING_TEAM => Has(ContentType.PVP_INFO),
        ApplicationFeatures.BATTLE_STATS => Has(ContentType.BATTLE_STATS),
        ApplicationFeatures.GUILDS => Has(ContentType.GUILD),
        ApplicationFeatures.DRAGONS => Has(ContentType.DRAGONS),
        ApplicationFeatures.MARKET => Has(ContentType.MARKET),
        ApplicationFeatures.ARENA => Has(ContentType.ARENA),
        ApplicationFeatures.REGION_MAP => (RegionMapParameters?)parameters is not { Mode: BattleType.DUNGEON } || Has(ContentType.DUNGEONS),
        ApplicationFeatures.PVP => Has((PvpSceneParameters?)parameters is { TabId: CrystaliumTab } ? ContentType.PVP_CRYSTALIUM : ContentType.PVP_INFO),
        ApplicationFeatures.HEX_MAP => (HexSceneParameters?)parameters is { HexMapKey: var map } && regionService.IsUnlocked(map.Id, map.Difficulty),
        _ => true,
    };

    /// <summary>The feature itself when it is unlocked, and otherwise where the player goes to unlock it.</summary>
    /// <returns>False when there is no such place.</returns>
    public bool TryFallbackFeature(string feature, object? parameters, out (string Feature, object? Parameters) output)
    {
        output = (feature, parameters);
        if (IsFeatureUnlocked(feature, parameters)) return true;
        HexSceneParameters? place = feature switch
        {
            ApplicationFeatures.MISSIONS => At("silverhorn", "greenhorn_intro_to_quests"),
            ApplicationFeatures.PVP when parameters is PvpSceneParameters { TabId: CrystaliumTab } => At("kuuma_desert", "cardinal_unlock_crystalium"),
            ApplicationFeatures.PVP or ApplicationFeatures.SPARRING or ApplicationFeatures.SET_SPARRING_TEAM => At("naporia", "naporia_unlock_pvp"),
            ApplicationFeatures.MARKET => At("naporia", "naporia_intro_to_market"),
            ApplicationFeatures.GUILDS => At("sands_of_audun", "sands_intro_to_guilds"),
            ApplicationFeatures.ARENA => At("sands_of_audun", "sands_intro_to_training"),
            ApplicationFeatures.REGION_MAP => At("whiteleaf_forest", ""), // the dungeons; the map of regions itself is always open
            ApplicationFeatures.HEX_MAP when parameters is HexSceneParameters { HexMapKey: var map }
                && regionService.TryGetUnlockHex(map.Id, map.Difficulty, out var unlock) => new(unlock.MapId, unlock.Difficulty, unlock.HexName),
            _ => null,
        };
        if (place != null) return TryFallbackFeature(ApplicationFeatures.HEX_MAP, place, out output);
        output = parameters is HexSceneParameters closed
            ? (ApplicationFeatures.REGION_MAP, new RegionMapParameters { Mode = BattleType.HEX_MAP, CenterOnRegion = closed.HexMapKey.Id })
            : ("", null);
        return output.Feature != "";

        static HexSceneParameters At(string map, string hex) => new(map, Difficulty.NORMAL, hex);
    }

    bool Has(ContentType content) => gamestate.OnBoardProgress.IsUnlocked(content);
}
