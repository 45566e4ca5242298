using Autofac;
using Thornvale.Client.Contracts.Shop;

namespace Thornvale.Maps.Tests;

/// <summary>A shop that opens when a test wants it.</summary>
sealed class Shop : IFeatureModule, IShopStateIndicator
{
    public bool IsShopReady { get; set; }

    public void Install(ContainerBuilder services) => services.RegisterInstance(this).AsSelf().AsImplementedInterfaces();
    public void ShowNonReadyState() { }
}
