namespace Thornvale.Client.Ui.Windows;

/// <summary>Who was looked at, and from where: one of <see cref="CreatureWindowLocation"/>, and whose he is.</summary>
public readonly record struct CreatureWindowView(string Location, string CreatureConfigId, int HeroId, string Ownership)
{
    public const int Nobody = -1;
}

public static class CreatureWindowOwnership
{
    public const string NONE = nameof(NONE), HERO = nameof(HERO), ENEMY = nameof(ENEMY);
}
