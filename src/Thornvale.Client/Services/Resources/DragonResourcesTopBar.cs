namespace Thornvale.Client.Services.Resources;

/// <summary>What dragons are raised with.</summary>
public sealed class DragonResourcesTopBar(GameResourcesWindow window, SignalBus signals, Gamestate gamestate)
    : ResourcesTopBar(window, CardAssetsTab.DRAGON, signals)
{
    public override IReadOnlyList<GameItem> Resources => [Count("dragon_essence"), Count(DragonFood.Meats), Count(DragonFood.Fruits), Count("coin"), Count("gold")];

    GameItem Count(params IReadOnlyList<string> items) => new() { Name = items[0], Amount = items.Sum(gamestate.GameItems.GetAmount) };
}
