using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Thornvale.Client.Services.Switches;

/// <summary>The trials that the server has put the player into: his group in each, and the values that it is to try.</summary>
public sealed class ABTestService(Gamestate gamestate)
{
    public bool IsInGroup(string testId, string groupName) => Find(testId)?.GroupName == groupName;

    public bool IsInMultipleGroups(string testNameStartWith, string groupName) =>
        gamestate.ABTests.Any(test => test.Id.StartsWith(testNameStartWith, StringComparison.Ordinal) && test.GroupName == groupName);

    public int GetParameterInt(string testId, string parameterName, int defaultValue)
    {
        if (Find(testId) is not { } test || !test.Content.TryGetValue(parameterName, out var parameter)) return defaultValue;
        try { return Convert.ToInt32(parameter is JValue value ? value.Value : parameter, CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            CrashlyticsLogger.CrashlyticsLogException(e);
            return defaultValue;
        }
    }

    ABTest? Find(string testId) => Array.Find(gamestate.ABTests, test => test.Id == testId);
}
