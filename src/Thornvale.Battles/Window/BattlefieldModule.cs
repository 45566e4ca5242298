using Autofac;
using Thornvale.Client.App;
using Thornvale.Stage;

namespace Thornvale.Battles.Window;

public sealed class BattlefieldModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PlayerBattleSettingsService>();
        services.Factory<GenericBattlefieldPanel>();
    }

    public IEnumerable<string> Scenes => ["BattlefieldScene"];
}
