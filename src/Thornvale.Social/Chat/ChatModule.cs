using Autofac;

namespace Thornvale.Social.Chat;

/// <summary>Where players talk to each other.</summary>
public sealed class ChatModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<ChatScene>();
        services.Single<ChatMainPanel>();
        services.Single<ChatEntries>();
        services.Single<PinnedNote>();
        services.Single<GuildAnnouncing>();
        services.Single<ChatEntryActions>();
        services.Single<ChatSparring>();
        services.Single<ChatReports>();
        services.Single<ChatPanelOverlay>();
    }

    public IEnumerable<IFeatureEntry> Features => [new FeatureEntry<ChatScene>(ApplicationFeatures.CHAT) { Panels = [typeof(ChatMainPanel)] }];
}
