namespace Thornvale.Combat.Engine;

/// <summary>The memory of a skill or passive effect that formulas read: named values and counts of how often it fired.</summary>
public interface IBattleSkillData
{
    /// <summary>The memory at the top, which all parts of one passive effect share; none for an effect that could not be built.</summary>
    IBattleSkillData? Root { get; }

    bool TryResolveValue(string name, out int value);

    void SetValue(string name, int value);

    /// <summary>Knows the counters "round", "turn", "wave" and "battle".</summary>
    bool TryGetActivationCounter(string counterId, out int counterValue);
}

public sealed class BattleSkillData : IBattleSkillData
{
    Dictionary<string, int>? _values;
    int _round;
    int _turn;
    int _wave;
    int _battle;

    public BattleSkillData() => Root = this;

    public BattleSkillData(IBattleSkillData root) => Root = root;

    public IBattleSkillData Root { get; }

    public void SetValue(string name, int value) => (_values ??= [])[name] = value;

    public bool TryResolveValue(string name, out int value)
    {
        value = 0;
        return _values?.TryGetValue(name, out value) == true;
    }

    public bool TryGetActivationCounter(string counterId, out int counterValue)
    {
        (var known, counterValue) = counterId switch
        {
            "round" => (true, _round),
            "turn" => (true, _turn),
            "wave" => (true, _wave),
            "battle" => (true, _battle),
            _ => (false, 0),
        };
        return known;
    }

    /// <summary>Counts one activation.</summary>
    public void IncreaseCounter()
    {
        _round++;
        _turn++;
        _wave++;
        _battle++;
    }

    public void ResetCounter(bool wave, bool turn, bool round)
    {
        if (wave)
            _wave = 0;
        if (turn)
            _turn = 0;
        if (round)
            _round = 0;
    }
}
