using Thornvale.Core.Shared;

namespace Thornvale.Combat.Engine;

/// <summary>Where a battle reports what is wrong with its data. The battle goes on.</summary>
public interface IBattleLog
{
    /// <summary>Reports a thing once, however often it comes up in a battle.</summary>
    void Error(string id, string message);
}

public sealed class BattleLog : IBattleLog
{
    readonly HashSet<string> _reported = [];

    public void Error(string id, string message)
    {
        if (_reported.Add(id))
            CrashlyticsLogger.CrashlyticsLogException(new InvalidDataException($"{id} | {message}"));
    }
}
