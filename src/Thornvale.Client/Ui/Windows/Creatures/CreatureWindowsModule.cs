using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Skills;

namespace Thornvale.Client.Ui.Windows;

public sealed class CreatureWindowsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<SkillsService>();
        services.Single<CreatureSkills>();
        services.Single<CreatureStats>();
        services.Single<CreatureWindowManager>();
    }
}
