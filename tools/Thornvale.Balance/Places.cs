using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Server.World;

namespace Thornvale.Balance;

/// <summary>Where the battles of the world are fought.</summary>
static class Places
{
    /// <summary>The regions, dungeons and rifts, each with its battles in their order, and the titans. Several of them may share a picture.</summary>
    public static IEnumerable<IGrouping<string, BattleConfig>> All(SampleWorld world)
    {
        var maps = world.Config.HexMapsConfig.HexMaps
            .SelectMany(map => map.Tiles.Where(tile => tile.Type == HexMapTileConfig.FieldType.Battle).Select(tile => (tile.ActionId, MapId: map.Id)))
            .ToDictionary(battle => battle.ActionId, battle => battle.MapId);
        return from battle in world.Config.BattleActionsConfig.Configs
               where battle.BattleKey.Difficulty == Difficulty.NORMAL && (battle.BattleType == BattleType.TITAN || maps.ContainsKey(battle.BattleKey.Id))
               group battle by maps.GetValueOrDefault(battle.BattleKey.Id, "titans");
    }
}
