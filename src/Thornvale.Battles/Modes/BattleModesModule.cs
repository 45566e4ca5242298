using Autofac;
using Thornvale.Battles.Summary;

namespace Thornvale.Battles.Modes;

/// <summary>A kind of battle that only the game itself opens.</summary>
public sealed class BattleFeatureEntry<TMode> : UnlinkedFeatureEntry where TMode : BattleMode
{
    public BattleFeatureEntry(string name) : base(name, BattleModesModule.BattleScenes) => Element = typeof(TMode);
}

/// <summary>What all kinds of battles need. Each kind has a module of its own.</summary>
public sealed class BattleModesModule : IFeatureModule
{
    /// <summary>What every battle shows, from the team to the summary.</summary>
    public static readonly string[] BattleScenes = ["GenericTeamSelection", "BattlefieldScene", "BattleSummaryScene"];

    public void Install(ContainerBuilder services)
    {
        services.Single<BattleModeServices>();
        services.Single<BattleLoader>();
        services.Single<BattleParametersFactory>();
        services.Single<SummaryServices>();
        services.Single<HeroHints>();
    }

    public IEnumerable<string> Scenes => BattleScenes;
}
