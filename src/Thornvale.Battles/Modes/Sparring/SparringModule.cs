using Autofac;
using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Modes.Sparring;

/// <summary>Friendly fights against teams that players have posted in the chat, and how they post them.</summary>
public sealed class SparringModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<SparringBattleMode>();
        services.Single<SetSparringTeamFeature>();
        services.Factory<SetSparringTeamInfoPanel>();
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new SparringBattleFeatureEntry(BattleModesModule.BattleScenes) { Element = typeof(SparringBattleMode) },
        new SetSparringTeamFeatureEntry(),
    ];
}

sealed class SetSparringTeamFeatureEntry : UnlinkedFeatureEntry
{
    public SetSparringTeamFeatureEntry() : base(ApplicationFeatures.SET_SPARRING_TEAM, "GenericTeamSelection") => Element = typeof(SetSparringTeamFeature);
}
