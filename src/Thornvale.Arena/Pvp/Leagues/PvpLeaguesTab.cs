using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Arena.Pvp;

/// <summary>All leagues, from the highest down: what each asks for, and what it gives at the end of the cycle.</summary>
public sealed class PvpLeaguesTab : SelectableModelBase, IPvpTab, IChanges
{
    readonly PvpArena _arena;
    readonly PvpService _service;
    readonly GameConfig _config;
    readonly Gamestate _gamestate;
    readonly SignalBus _signals;
    IReadOnlyDictionary<string, List<RewardItem>> _prizes = new Dictionary<string, List<RewardItem>>();

    public PvpLeaguesTab(PvpArena arena, PvpService service, GameConfig config, Gamestate gamestate, SignalBus signals, WebContent help)
    {
        (_arena, _service, _config, _gamestate, _signals, WebContent) = (arena, service, config, gamestate, signals, help);
        help.SetTargetContent(WebViewHelpContent.PVP_LEAGUES);
    }

    public event Action? OnChange;

    public PvpTab Tab => PvpTab.LEAGUES;
    public WebContent WebContent { get; }

    public IReadOnlyList<PvpLeagueElement> LeagueElements => [.. _config.PvpLeaguesConfig.AsEnumerable().Reverse().Select(league => new PvpLeagueElement(league)
    {
        Prizes = _prizes.GetValueOrDefault(league.Id) ?? [],
        Player = league.Id == _arena.Current.CurrentLeagueId ? _gamestate.Commander.ToProfileInfo(_gamestate.SpecialItems, league.Id) : null,
        Points = _arena.Current.CurrentRankingPoints,
        Place = _arena.Current.CurrentRankingPlace,
    })];

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        Load().Forget();
    }

    /// <summary>Without an answer the leagues show without prizes.</summary>
    async Task Load()
    {
        var cancel = CancelOnDeselect();
        var prizes = await _service.GetCyclePotentialRewards(cancel);
        if (cancel.IsCancellationRequested) return;
        _prizes = prizes;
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
