using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>All leagues, from the highest down: what each asks for, and what it gives at the end of the cycle.</summary>
public sealed class PvpLeaguesTab(PvpArena arena, PvpService service, GameConfig config, Gamestate gamestate, SignalBus signals)
    : SelectableModelBase, IPvpTab, IChanges
{
    IReadOnlyDictionary<string, List<RewardItem>> _prizes = new Dictionary<string, List<RewardItem>>();

    public event Action? OnChange;

    public PvpTab Tab => PvpTab.LEAGUES;

    /// <summary>The server is asked for the first time what the leagues give.</summary>
    public bool IsLoading { get; private set; }

    public IReadOnlyList<PvpLeagueElement> LeagueElements => [.. config.PvpLeaguesConfig.AsEnumerable().Reverse().Select(league => new PvpLeagueElement(league)
    {
        Prizes = _prizes.GetValueOrDefault(league.Id) ?? [],
        Player = league.Id == arena.Current.CurrentLeagueId ? gamestate.Commander.ToProfileInfo(gamestate.SpecialItems, league.Id) : null,
        Points = arena.Current.CurrentRankingPoints,
        Place = arena.Current.CurrentRankingPlace,
    })];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        Load().Forget();
    }

    /// <summary>Without an answer the leagues show without prizes.</summary>
    async Task Load()
    {
        var cancel = CancelOnDeselect();
        IsLoading = _prizes.Count == 0;
        var prizes = await service.GetCyclePotentialRewards(cancel);
        if (!cancel.IsCancellationRequested) Show(prizes);
    }

    /// <param name="prizes">What each league gives, by its id.</param>
    public void Show(IReadOnlyDictionary<string, List<RewardItem>> prizes)
    {
        (_prizes, IsLoading) = (prizes, false);
        OnChange?.Invoke();
    }
}

/// <summary>A league in the list.</summary>
public sealed record PvpLeagueElement(LeagueConfig League)
{
    public IReadOnlyList<RewardItem> Prizes { get; init; } = [];
    /// <summary>In his own league only.</summary>
    public ProfileInfo? Player { get; init; }
    public int Points { get; init; }
    public int Place { get; init; }
}
