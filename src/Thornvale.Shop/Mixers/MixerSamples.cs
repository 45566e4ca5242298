using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Shop;

[GallerySamples]
static class MixerSamples
{
    public static MixerPanel MixerPanel(Func<MixersFeatureParameters, MixerPanel> panels, Gamestate gamestate, GameConfig config)
    {
        config.MixersConfig.Add(new()
        {
            MixId = "stardust_blue_small_to_medium", Price = new(200, "coin"),
            InputItem = new() { Name = "stardust_blue_small", Amount = 5 }, OutputItem = new() { Name = "stardust_blue_medium", Amount = 1 },
        });
        gamestate.GameItems.Add("stardust_blue_small", 84);
        gamestate.GameItems.Add("stardust_blue_medium", 11);
        gamestate.GameItems.Add("coin", 1_280_000);
        var panel = panels(new(MixersFeatureParameters.Type.DUST_SIZE, "stardust_blue_medium"));
        panel.Batches.SetValue(6);
        return panel;
    }
}
