using Thornvale.Client.Services.Resources;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Shop;

[GallerySamples]
static class ResourceSamples
{
    public static GameResourcesWindow GameResourcesWindow(GameResourcesWindow window, Gamestate gamestate)
    {
        foreach (var (index, card) in window.Groups.SelectMany(group => group.Cards).Index()) gamestate.GameItems.Add(card.Name, index * 7 % 40);
        return window;
    }

    public static HeroResourcesTopBar HeroResourcesTopBar(HeroResourcesTopBar bar) => bar;
    public static DragonResourcesTopBar DragonResourcesTopBar(DragonResourcesTopBar bar) => bar;
}
