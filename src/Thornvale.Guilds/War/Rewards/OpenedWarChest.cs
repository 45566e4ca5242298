namespace Thornvale.Guilds.War;

/// <summary>A chest of the guild that somebody has opened, with what was in it.</summary>
public sealed record OpenedWarChest(GuildWarSingleReward Chest, IReadOnlyList<RewardItem> Prizes);
