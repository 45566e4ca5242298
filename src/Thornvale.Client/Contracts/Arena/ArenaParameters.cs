namespace Thornvale.Client.Contracts.Arena;

/// <summary>Opens the training of heroes.</summary>
public sealed record ArenaSceneParameters
{
    public int SelectedHeroId { get; set; }
}

/// <summary>Opens the fights against other players' teams.</summary>
public sealed record PvpSceneParameters
{
    public int TabId { get; set; }
}
