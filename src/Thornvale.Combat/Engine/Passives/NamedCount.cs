namespace Thornvale.Combat.Engine;

/// <summary>A running count and its threshold, kept where the ability's condition and formula read them by name.</summary>
sealed class NamedCount
{
    const string CounterName = "counter";
    const string ThresholdName = "threshold";

    readonly BattleSkillData _data;

    public NamedCount(BattleSkillData data, int threshold)
    {
        _data = data;
        Counter = 0;
        data.SetValue(ThresholdName, threshold);
    }

    public int Counter
    {
        get => Read(CounterName);
        set => _data.SetValue(CounterName, value);
    }

    public int Threshold => Read(ThresholdName);

    int Read(string name)
    {
        _data.TryResolveValue(name, out var value);
        return value;
    }
}
