using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Events;

/// <summary>The page of an event or a boost: what it is about, what brings points, how many there are, and the prizes for them.</summary>
public sealed class EventsDetailsPanel(Gamestate gamestate, GameConfig config, EventClaims claims, EventContributions contributions,
    UpdateAcceptedPointsEventMessage acceptPoints, QuestsService quests, PathOfDestinyService questTexts, GuildsService guilds,
    UserDetailsService players, ApplicationNavigation navigation, BackButtonManager back, LinkOpener links, ItemTooltipHelper itemWindows,
    AnalyticsManager analytics, IServerClock clock, SignalBus signals) : SelectableModelBase, IChanges
{
    /// <summary>The first ones of a tournament. The player himself is always there.</summary>
    const int ShownPlaces = 20;

    public event Action? OnChange;

    /// <summary>As it was when the player came.</summary>
    public EventsItemBase Item { get; private set; } = null!;

    /// <summary>Where on the page to begin.</summary>
    public string? ContentAnchor { get; private set; }

    /// <summary>The event as it is now. It can be over; a boost has none.</summary>
    public Event? Event => Item is EventsItem shown ? gamestate.EventsCollection.GetItem(shown.Id) ?? shown.Event : null;

    /// <summary>When an event is gone, what was left of it waits in the inbox.</summary>
    bool IsGone => gamestate.EventsCollection.GetItem(Item.Id) == null;

    public bool IsRunning => Item.EndTimestamp > clock.CurrentServerTime;

    /// <summary>What the player had when he last looked.</summary>
    public float OldPoints { get; private set; }

    public void Setup(EventsItemBase item, string? anchor = null) =>
        (Item, ContentAnchor, OldPoints) = (item, anchor, (item as EventsItem)?.Event.AcceptedPoints ?? 0);

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Changed));
        DisposeOnDeselect(signals.Subscribe<OnGoBackWillBeDisabled>(Close)); // afterwards nobody could
        if (Event is not { } now) return;
        acceptPoints.SendAsync(new()
        {
            EventId = now.Id, Points = now.CurrentPoints,
            SubEventPoints = now.SubEvents.ConvertAll(step =>
                new UpdateAcceptedPointsEventRequest.SubEventAcceptedPoint { Id = step.Id, Points = step.CurrentPoints }),
        }).Forget();
        if (!now.Data.EventSpecialTypes.Contains(InGameEventSpecialType.GUILD)) return;
        guilds.OnGuildDataChanged += Changed;
        players.OnAllUserDetailsUpdated += Changed;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            guilds.OnGuildDataChanged -= Changed;
            players.OnAllUserDetailsUpdated -= Changed;
        }));
    }

    void Changed() => OnChange?.Invoke();

    /// <summary>The page has come.</summary>
    public void PageShown()
    {
        if (Event is { IsTournament: true, State.CompetitionRanking: var standings, Data: var data })
            analytics.Send(analytics.TournamentEvents.TournamentOpenEvent(TournamentEvents.TournamentAction.VIEW,
                standings.OurRank, standings.OurScore, data.EventId, data.EndTimestamp - clock.CurrentServerTime));
    }

    public void Close() => navigation.GoBack();

    /// <summary>From wherever it leads the player comes back to the page.</summary>
    public void OpenLink(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var address) && System.Web.HttpUtility.ParseQueryString(address.Query)["backAnchor"] is { } anchor &&
            back.GetActiveParameters() is EventsParameters parameters) parameters.BackAnchor = anchor;
        links.Open(link, Event?.Data.EventId ?? Item.Name);
    }

    public void ShowReward(RewardItem prize) => itemWindows.OpenItemWindowAsync(prize, CreatureWindowLocation.UNDEFINED).Forget();

    public bool IsClaimed(EventReward prize) => Event!.State.RewardsClaimedForPoints.Contains(prize.Points);
    public bool CanClaim(EventReward prize) => !IsGone && !IsClaimed(prize) && prize.Points <= Event!.CurrentPoints;
    public Task<Result> Claim(EventReward prize) => claims.Claim(Event!, prize);

    /// <summary>Where they begin one after the other, those to come are the last.</summary>
    public IReadOnlyList<EventStep> Steps => [.. Event!.SubEvents
        .Where(step => config.QuestsConfig.ContainsKey(step.Id) && Event.StartOf(step) < Event.Data.EndTimestamp)
        .OrderBy(Event.StartOf).Select(CreateStep)];
    public Task<Result> Claim(EventStep step) => claims.ClaimStep(Event!, step);

    EventStep CreateStep(SubEvent step)
    {
        var (name, parameters) = questTexts.GetQuestName(step.Id).Data;
        var prize = Event!.SubEventPrizes.Find(prize => prize.Id == step.Id)?.Reward.Clone();
        prize?.Amount *= Math.Max(1, step.WaitingRewardCounter);
        return new(step, name, parameters, prize, WayTo(step))
        {
            CanClaim = !IsGone && step.WaitingRewardCounter > 0, Wait = Math.Max(0, Event.StartOf(step) - clock.CurrentServerTime),
        };
    }

    Action? WayTo(SubEvent step)
    {
        var (feature, target) = quests.GoToQuest(step.Id);
        return feature.Length == 0 ? null : () => navigation.TryOpenFeature(feature, target, allowFallback: true);
    }

    /// <summary>The best of a tournament, and the player.</summary>
    public IReadOnlyList<EventPlayer> Standings =>
    [
        .. Event!.State.CompetitionRanking.Standings.Select((entry, place) => new EventPlayer(entry.UserId, place + 1, NameOf(entry), 0, entry.Score)
        {
            IsMe = entry.UserId == gamestate.HeroId, Prize = Event.Data.TournamentPrizes.Find(prize => place < prize.Points)?.Reward,
        }).Where(player => player.Place <= ShownPlaces || player.IsMe),
    ];

    /// <summary>The ranking knows people by the name that they had when they entered it.</summary>
    string NameOf(StandingEntry entry) => entry.UserId == gamestate.HeroId ? gamestate.Commander.Nick : entry.Username;

    public bool CanClaimPlace => !IsGone && Event is { State.CanClaimTournamentPrizesPerPlace: true, IsPlaceClaimed: false, PrizeOfPlace: not null };
    public Task<Result> ClaimPlace() => claims.ClaimPlace(Event!);

    public IReadOnlyList<EventPlayer> Contributions => contributions.Of(Event!.Data.EventId);

    /// <summary>The player looks at what his guild has done.</summary>
    public void ContributionsShown() => analytics.Send(analytics.GamePreparationEvents.GuildEventContribution(Event!.Data.EventId,
        guilds.GetCurrentMemberDetails()?.Rank == GuildMemberRank.LEADER, guilds.GetGuildMembersContribution(Event.Data.EventId)));
}
