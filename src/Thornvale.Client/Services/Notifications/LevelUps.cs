namespace Thornvale.Client.Services.Notifications;

/// <summary>Makes one celebration of several new levels.</summary>
static class LevelUps
{
    public static PlayerLevelUpNotificationDetails Merge(IReadOnlyCollection<PlayerLevelUpNotificationDetails> levelUps)
    {
        var prestige = levelUps.Max(up => up.Prestige);
        var previousPrestige = levelUps.Min(up => up.PreviousPrestige);
        return new()
        {
            Type = NotificationType.PLAYER_LEVEL_UP,
            Prestige = prestige,
            Level = levelUps.Where(up => up.Prestige == prestige).Max(up => up.Level),
            PreviousPrestige = previousPrestige,
            PreviousLevel = levelUps.Where(up => up.PreviousPrestige == previousPrestige).Min(up => up.PreviousLevel),
            Prizes =
            [
                .. levelUps.SelectMany(up => up.Prizes).GroupBy(prize => prize.Name)
                    .Select(same => new GameItem { Name = same.Key, Amount = same.Sum(prize => prize.Amount), Status = same.First().Status }),
            ],
            FreeBattlePassRewards = [.. levelUps.SelectMany(up => up.FreeBattlePassRewards)],
            PremiumBattlePassRewards = [.. levelUps.SelectMany(up => up.PremiumBattlePassRewards)],
        };
    }
}
