using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Maps.Dungeons;

[GallerySamples]
static class RiftSamples
{
    public static UnlockedAwakeRiftsWindow UnlockedAwakeRiftsWindow(WindowStack windows, IServerClock clock, RegionService regions, Gamestate gamestate)
    {
        gamestate.NormalRegions.SetRegions([Rift("stardust_red", 5_000), Rift("moondust", 90_000)]);
        return new(windows, clock, regions, _ => { });

        Region Rift(string map, int seconds) => new() { Config = map, UnlockedByPlayer = true, EndTimestamp = clock.CurrentServerTime + seconds };
    }
}
