using Autofac;
using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Social.Library;

public sealed class LibraryModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<LibraryScene>();
        services.Single<LibraryPanel>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<LibraryScene>(ApplicationFeatures.LIBRARY) { Panels = [typeof(LibraryPanel)] }];

    public IEnumerable<LobbyTile> Tiles =>
    [
        new("OPEN_LIBRARY", "lobby.label.library",
            new(ApplicationFeatures.LIBRARY) { Unlocked = CreateLibraryUnlockedWindow, Introduction = ContentType.LIBRARY_FEATURE })
        {
            Click = LobbyClick.Library, OpensAfterLesson = true,
        },
    ];
}
