namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>Something that can be given up for a hero.</summary>
/// <param name="Key">Tells it from all others.</param>
public abstract record Offering(string Key)
{
    /// <summary>Tells its card from all others.</summary>
    public virtual string Card => Key;
}

public sealed record HeroOffering(int HeroId) : Offering($"hero_{HeroId}");

/// <summary>One of an item.</summary>
public sealed record ItemOffering(string Name, int Number) : Offering($"{Name}_{Number}")
{
    public override string Card => Name;
}
