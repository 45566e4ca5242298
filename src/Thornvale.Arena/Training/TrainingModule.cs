using Autofac;
using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Arena.Training;

public sealed class TrainingModule : IFeatureModule
{
    static readonly Destination Way = new(ApplicationFeatures.ARENA)
    {
        Content = ContentType.ARENA, Region = "sands_of_audun", Tag = TileTags.UnlockArena,
        Locked = CreateTrainingArenaLockedWindow, Unlocked = CreateTrainingArenaUnlockedWindow, Introduction = ContentType.ARENA_FEATURE,
    };

    public void Install(ContainerBuilder services)
    {
        services.Single<ArenaFeature>();
        services.Single<ArenaPanel>();
        services.Factory<ArenaSelectorPanel>();
        services.RedDot(Way, NotificationType.TRAINING_COMPLETE);
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<ArenaFeature>(ApplicationFeatures.ARENA) { Panels = [typeof(ArenaSelectorPanel)] }];

    public IEnumerable<LobbyTile> Tiles => [new("OPEN_TRAINING", "lobby.label.training", Way) { Click = LobbyClick.EnterArena, ShowsOpening = true }];
}
