namespace Thornvale.Client.Services.GuildWar;

/// <summary>The war machines that the player has for this war.</summary>
public sealed partial class GuildWarService
{
    public List<SiegeBooster> GetPlayerSiegeBoosters() =>
        [.. config.GuildWarSiegeBoostersConfig.Values.Select(kind => new SiegeBooster(kind, kind.Id, GetSiegeBoosterAmountForPlayer(kind.Id)))];

    public int GetSiegeBoosterTotalCountForPlayer() => _siegeBoosters.Values.Sum();
    public int GetSiegeBoosterAmountForPlayer(string id) => _siegeBoosters.GetValueOrDefault(id);
}
