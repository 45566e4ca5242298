namespace Thornvale.Server.Maps;

/// <summary>Adds the world's regions to a player who does not know them yet. The first one lies open.</summary>
sealed class NewRegions : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        foreach (var difficulty in RegionReader.Difficulties)
        {
            var known = player.State.Regions(difficulty);
            var added = player.Config.RegionsMapConfig.FindAll(region => known.GetRegion(region.MapId) == null);
            if (added.Count == 0) continue;
            player.ChangeRegions(difficulty).SetRegions([.. known, .. added.Select(region => Create(player.Config, region.MapId))]);
            MapProgress.OpenAgain(player, difficulty);
        }
        if (player.State.NormalRegions.FirstOrDefault() is not { Unlocked: false }) return;
        var home = player.ChangeRegions(Difficulty.NORMAL).First();
        home.Unlocked = home.Visited = true;
    }

    static Region Create(GameConfig config, string mapId) => new() { Config = mapId, TotalGrades = config.HexMapsConfig.GetHexMapConfig(mapId)?.CountStars() ?? 0 };
}
