namespace Thornvale.Client.Services.Battles;

/// <summary>Knows enemies before they are met, since the server tells about them. Each one is asked for once.</summary>
public sealed class CreatureDetailsManager : IDisposable
{
    readonly BattleCreatureDetailsMessage _message;
    readonly Dictionary<(string, string, Difficulty, int, int), Creature> _cache = [];
    readonly IDisposable _configChange;

    public CreatureDetailsManager(BattleCreatureDetailsMessage message, SignalBus signalBus)
    {
        _message = message;
        _configChange = signalBus.Subscribe<OnConfigChangedSignal>(_cache.Clear);
    }

    public async Task<Result<Creature>> GetCreatureDetailsAsync(EnemyItemData data, CancellationToken cancel = default)
    {
        var key = (data.CreatureConfigId, data.BattleId, data.Difficulty, data.Level, data.Ascension);
        if (_cache.TryGetValue(key, out var known)) return new(known);
        var reply = await _message.SendAsync(new()
        {
            CreatureConfigId = data.CreatureConfigId, BattleId = data.BattleId, Level = data.Level, Ascension = data.Ascension, Difficulty = data.Difficulty,
        }, cancel);
        if (!reply.Success) return reply;
        if (reply.Response.Creature is not { } creature) return new("Missing creature", data.CreatureConfigId, -1);
        return new(_cache[key] = creature);
    }

    public void Dispose() => _configChange.Dispose();
}
