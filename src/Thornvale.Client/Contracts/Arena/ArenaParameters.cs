namespace Thornvale.Client.Contracts.Arena;

/// <summary>Opens the training of heroes.</summary>
public sealed record ArenaSceneParameters
{
    public int SelectedHeroId { get; set; }
}

/// <summary>Opens the fights against other players' teams.</summary>
public sealed record PvpSceneParameters
{
    /// <summary>The tab with a lock of its own.</summary>
    public const int Crystalium = 5;

    public int TabId { get; set; }
}
