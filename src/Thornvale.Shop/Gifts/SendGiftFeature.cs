using Thornvale.Client.Contracts.Shop;

namespace Thornvale.Shop.Gifts;

/// <summary>Where the player chooses a gift for somebody. Nothing pops up meanwhile.</summary>
public sealed class SendGiftFeature(Func<GiftsSendingSceneParameters, SendGiftPanel> panels, RootSceneHelper rootSceneHelper) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        var panel = panels((GiftsSendingSceneParameters)parameters!);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }
}
