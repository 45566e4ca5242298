namespace Thornvale.Client.Contracts.Features;

/// <summary>Which optional parts of the game the server has switched on.</summary>
public interface IActiveFeaturesService
{
    bool IsFeatureActive(string featureName);
}
