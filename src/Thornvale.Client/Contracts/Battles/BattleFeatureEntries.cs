using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Battles;

/// <summary>Competition?BattleId=battle01.1</summary>
public sealed class CompetitionBattleFeatureEntry(params string[] scenes) : FeatureEntryBase(ApplicationFeatures.COMPETITION_BATTLE, scenes)
{
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = parameters.Find("BattleId") is { } id ? new CompetitionBattleParameters { BattleConfigId = id } : null;
        return parsedParameters != null;
    }
}

/// <summary>Sparring?SparringTeamId=12</summary>
public sealed class SparringBattleFeatureEntry(params string[] scenes) : FeatureEntryBase(ApplicationFeatures.SPARRING, scenes)
{
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        parsedParameters = parameters.Find("SparringTeamId") is { Length: > 0 } id ? new SparringBattleParameters { SparringTeamId = id } : null;
        return parsedParameters != null;
    }
}
