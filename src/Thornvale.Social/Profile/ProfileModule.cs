using Autofac;

namespace Thornvale.Social.Profile;

public sealed class ProfileModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<PlayerProfileScene>();
        services.Single<PlayerProfilePanel>();
        services.Single<PlayerProfileInfoPanel>();
        services.Single<GameSettingsPanel>();
        services.Factory<BlockedChatUsersWindow>();
        services.Single<CommunityPanel>();
        services.Single<AccountPanel>();
        services.Single<PlayerFigures>();
    }

    public IEnumerable<IFeatureEntry> Features =>
        [new FeatureEntry<PlayerProfileScene>(ApplicationFeatures.PLAYER_PROFILE) { Panels = [typeof(PlayerProfilePanel)] }];
}
