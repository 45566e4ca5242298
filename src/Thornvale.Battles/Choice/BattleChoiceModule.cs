using Autofac;
using Thornvale.Battles.Choice.Lobby;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoiceModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<BattleChoiceFeature>();
        services.Single<LobbyFeature>();
        services.Single<LobbyPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new BattleChoiceFeatureEntry(), new LobbyFeatureEntry()];
}
