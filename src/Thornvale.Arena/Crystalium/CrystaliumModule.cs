using Autofac;
using Thornvale.Arena.Pvp;
using Thornvale.Client.Contracts.Arena;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Arena.Crystalium;

public sealed class CrystaliumModule : IFeatureModule
{
    public static readonly Destination Crystalium = new(ApplicationFeatures.PVP)
    {
        Means = parameters => parameters is PvpSceneParameters { TabId: PvpSceneParameters.Crystalium },
        Content = ContentType.PVP_CRYSTALIUM, Region = "kuuma_desert", Tag = TileTags.UnlockCrystalium,
        Parameters = new PvpSceneParameters { TabId = PvpSceneParameters.Crystalium },
        Locked = CreateCrystaliumLockedWindow, Unlocked = CreateCrystaliumUnlockedWindow, Introduction = ContentType.CRYSTALIUM_FEATURE,
        ReportedAs = ContentType.CRYSTALIUM_FEATURE,
    };

    public void Install(ContainerBuilder services)
    {
        services.RegisterType<PvpCrystaliumTab>().AsSelf().As<IPvpTab>().SingleInstance();
        services.Single<PvpCrystaliumStatList>();
        services.Single<PvpCrystaliumRespecHeader>();
        services.Single<CrystaliumLesson>();
    }

    public IEnumerable<Destination> Ways => [Crystalium];
}
