namespace Thornvale.Combat.Engine;

/// <summary>The one source of chance of a battle.</summary>
public interface IBattleRandom
{
    /// <summary>At least 0 and below 1.</summary>
    float NextFloat();

    /// <summary>At least 0 and below the count.</summary>
    int Next(int count);
}

/// <summary>One seed gives one battle.</summary>
public sealed class BattleRandom(Random random) : IBattleRandom
{
    public BattleRandom() : this(new Random()) { }

    public BattleRandom(int seed) : this(new Random(seed)) { }

    public float NextFloat() => random.NextSingle();

    public int Next(int count) => random.Next(count);
}
