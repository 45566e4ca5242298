using Thornvale.Server.Days;

namespace Thornvale.Server.Players;

/// <summary>The player's own level. After the last one of a prestige he begins again with more of that.</summary>
public sealed class PlayerLevels(GameWorld world, PassLevels pass)
{
    public int ExperienceFor(int prestige, int level) => world.Economy.PlayerLevel.Energy.At(world.Economy.PlayerLevel.Count(prestige, level));

    /// <returns>The prizes of the levels that he has reached; he hears of them, and of what waits in the pass.</returns>
    public List<RewardItem> Gain(PlayerRequest player, int experience)
    {
        var commander = player.Change(s => s.Commander);
        var (prestige, level) = (commander.Prestige, commander.Level);
        var prizes = new List<RewardItem>();
        List<RewardItem> free = [], premium = [];
        commander.Experience += experience;
        while (commander.Experience >= (commander.ExperienceNeeded = ExperienceFor(commander.Prestige, commander.Level)))
        {
            if (commander.Level < world.Economy.PlayerLevel.LevelsPerPrestige) commander.Level++;
            else if (commander.Prestige < world.Config.PrestigeConfig.MaxPrestige) (commander.Prestige, commander.Level) = (commander.Prestige + 1, 1);
            else break;
            commander.Experience -= commander.ExperienceNeeded;
            prizes.AddRange(world.Economy.PlayerLevel.Prizes);
            free.AddRange(pass.GetPrizes(commander.Level, isPremium: false));
            premium.AddRange(pass.GetPrizes(commander.Level, isPremium: true));
            pass.Renew(player);
        }
        if (prizes.Count > 0)
            player.Notify(new PlayerLevelUpNotificationDetails
            {
                Type = NotificationType.PLAYER_LEVEL_UP,
                PreviousPrestige = prestige,
                PreviousLevel = level,
                Prestige = commander.Prestige,
                Level = commander.Level,
                Prizes = [.. prizes.GroupBy(prize => prize.Name).Select(same => new GameItem { Name = same.Key, Amount = same.Sum(prize => prize.Amount) })],
                FreeBattlePassRewards = free,
                PremiumBattlePassRewards = premium,
            });
        return prizes;
    }
}
