using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Arena.Crystalium;

[GallerySamples]
static class CrystaliumSamples
{
    public static PvpCrystaliumLevelUpInfoWindow Levels(PvpCrystaliumStatList statList, WindowStack windowStack, Gamestate gamestate)
    {
        gamestate.PvpCrystalium.SetItem(Statistics.ATTACK, new() { Green = 3 });
        return new(statList, windowStack, Statistics.ATTACK, TileColor.GREEN);
    }
}
