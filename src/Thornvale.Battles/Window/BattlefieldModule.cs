using Autofac;
using Thornvale.Battles.Window.SpeedBattle;

namespace Thornvale.Battles.Window;

public sealed class BattlefieldModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PlayerBattleSettingsService>();
        services.Single<BattleRevives>();
        services.Factory<GenericBattlefieldPanel>();
        services.Factory<SpeedBattleSession>();
        services.Factory<SpeedBattlePanel>();
    }
}
