using Thornvale.Core.Net;

namespace Thornvale.Client.Services.Players;

/// <summary>
/// What screens show of other players: name, level, portrait, strongest heroes. Who is asked for is subscribed to on the server, a few each second, and stays
/// up to date from then on.
/// </summary>
public sealed class UserDetailsService(
    UserDetailsSubscribe userDetailsSubscribe,
    UserDetailsBroadcast userDetailsBroadcast,
    KivConnection kivConnection,
    IServerClock serverClock,
    LocalizationManager localizationManager,
    Game game,
    MainLoop loop) : IInitialize, IDisposable
{
    const int BatchSize = 20;
    /// <summary>Seconds until a section that the server had no answer for is asked for again.</summary>
    const int Patience = 60;

    readonly Dictionary<int, UserDetails> _userDetailsMap = [];
    readonly HashSet<SectionKey> _readySections = [], _neededSections = [], _requestsInProgress = [];
    /// <summary>Sections that an answer left out, with its time.</summary>
    readonly Dictionary<SectionKey, long> _waitingForBroadcast = [];
    /// <summary>Whom the server doesn't know.</summary>
    readonly HashSet<int> _nobody = [];
    /// <summary>When the server was asked last. It is asked once a second.</summary>
    long _asked;
    bool _asksSoon;
    /// <summary>The server may have forgotten what this client listens to.</summary>
    bool _refreshUserDetailsSubscribeNeeded;

    readonly record struct SectionKey(int UserId, UserDetails.Sections Section);

    /// <summary>Notification of one player.</summary>
    public event Action<int, UserDetails>? OnUserDetailsUpdated;
    /// <summary>After all the news that came together.</summary>
    public event Action? OnAllUserDetailsUpdated;

    public void Initialize()
    {
        game.PauseChanged += PauseChanged;
        userDetailsBroadcast.OnResponse += Merge;
        kivConnection.OnConnectionStatusChanged += ConnectionStatusChanged;
        serverClock.Tick += Subscribe;
    }

    public void Dispose()
    {
        game.PauseChanged -= PauseChanged;
        userDetailsBroadcast.OnResponse -= Merge;
        kivConnection.OnConnectionStatusChanged -= ConnectionStatusChanged;
        serverClock.Tick -= Subscribe;
    }

    /// <summary>What is known by now. What is missing is a placeholder, and comes with <see cref="OnUserDetailsUpdated"/>.</summary>
    public UserDetails GetUserDetails(int userId, params IEnumerable<UserDetails.Sections> sections)
    {
        var needed = _neededSections.Count;
        _neededSections.UnionWith(Missing(userId, sections));
        if (_neededSections.Count > needed && !_asksSoon) AskSoon().Forget();
        return _userDetailsMap.GetValueOrDefault(userId) ?? Loading(userId);
    }

    /// <summary>Waits up to a second for what is missing. Empty details tell that it did not come.</summary>
    public async Task<UserDetails> GetUserDetailsAsync(int userId, params IReadOnlyCollection<UserDetails.Sections> sections)
    {
        for (var attempt = 0; attempt < 10; attempt++)
        {
            var details = GetUserDetails(userId, sections);
            if (!Missing(userId, sections).Any()) return details;
            await loop.Delay(.1);
        }
        return UserDetails.Empty(userId);
    }

    /// <summary>The server was asked, and there is no such player. <see cref="OnAllUserDetailsUpdated"/> tells when that is known.</summary>
    public bool IsNobody(int userId) => _nobody.Contains(userId);

    public bool AreAllUserDetailsReady(IEnumerable<int> userIds) => userIds.All(_userDetailsMap.ContainsKey);

    IEnumerable<SectionKey> Missing(int userId, IEnumerable<UserDetails.Sections> sections) =>
        sections.Select(section => new SectionKey(userId, section)).Where(key => !_readySections.Contains(key));

    UserDetails Loading(int userId)
    {
        var details = UserDetails.Empty(userId);
        details.BaseInfo!.Username = localizationManager.GetText("user_details.loading_player_name");
        return details;
    }

    /// <summary>A screen that has just opened does not wait for the next second. In a frame it has told all whom it shows.</summary>
    async Task AskSoon()
    {
        _asksSoon = true;
        await loop.NextFrame();
        _asksSoon = false;
        if (serverClock.CurrentServerTime > _asked) Subscribe(serverClock.CurrentServerTime);
    }

    void Subscribe(long now)
    {
        foreach (var (key, answered) in _waitingForBroadcast.ToArray())
            if (answered + Patience < now) _waitingForBroadcast.Remove(key);
        var batch = _neededSections.Where(key => !_requestsInProgress.Contains(key) && !_waitingForBroadcast.ContainsKey(key)).Take(BatchSize).ToArray();
        if (batch.Length == 0) return;
        _asked = now;
        Subscribe(batch).Forget();
    }

    async Task Subscribe(SectionKey[] batch)
    {
        _requestsInProgress.UnionWith(batch);
        try
        {
            var users = batch.GroupBy(key => key.UserId).ToDictionary(user => user.Key, user => user.Select(key => key.Section).ToList());
            var result = await userDetailsSubscribe.SendAsync(new()
            {
                SubscribeForUsersDetails = users,
                UsersBroadcastCounter = users.Where(user => _userDetailsMap.ContainsKey(user.Key) && !Missing(user.Key, user.Value).Any())
                    .ToDictionary(user => user.Key, user => _userDetailsMap[user.Key].BroadcastCounter),
            });
            if (!result.Success) return;
            _nobody.UnionWith(users.Keys.Where(user => !_userDetailsMap.ContainsKey(user)));
            _nobody.ExceptWith(result.Response!.UserDetailsMap.Keys);
            Merge(result.Response);
        }
        finally
        {
            _requestsInProgress.ExceptWith(batch);
            foreach (var key in batch.Where(_neededSections.Contains)) _waitingForBroadcast[key] = serverClock.CurrentServerTime;
        }
    }

    void Merge(UserDetailsAPIResponse news)
    {
        foreach (var (userId, received) in news.UserDetailsMap)
        {
            if (!_userDetailsMap.TryGetValue(userId, out var details)) _userDetailsMap[userId] = details = Loading(userId);
            foreach (var key in details.UpdateFrom(received).Select(section => new SectionKey(userId, section)))
            {
                _readySections.Add(key);
                _neededSections.Remove(key);
                _waitingForBroadcast.Remove(key);
            }
            OnUserDetailsUpdated?.Invoke(userId, details);
        }
        OnAllUserDetailsUpdated?.Invoke();
    }

    void PauseChanged(bool paused) => SubscriptionsMayBeLost(paused);
    void ConnectionStatusChanged(ConnectionStatuses status) => SubscriptionsMayBeLost(status != ConnectionStatuses.CONNECTION_STATUS_READY);

    /// <summary>When the connection is back, everybody is subscribed to again.</summary>
    void SubscriptionsMayBeLost(bool away)
    {
        if (!away && _refreshUserDetailsSubscribeNeeded) _neededSections.UnionWith(_readySections);
        _refreshUserDetailsSubscribeNeeded = away;
    }
}
