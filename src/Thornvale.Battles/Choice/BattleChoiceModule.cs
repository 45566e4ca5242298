using Autofac;
using Thornvale.Client.App;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoiceModule : IFeatureModule
{
    public void Install(ContainerBuilder services) { }
    public IEnumerable<string> Scenes => ["BattleChoiceScene"];
}
