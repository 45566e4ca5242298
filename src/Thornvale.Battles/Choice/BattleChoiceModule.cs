using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoiceModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<BattleChoiceFeature>();
    }

    public IEnumerable<IFeatureEntry> Features => [new BattleChoiceFeatureEntry()];
}
