namespace Thornvale.Client.Services.GuildWar;

/// <summary>How a squad has fared in the war.</summary>
public readonly record struct TeamBattleData(int WinStreak, int LostFights, int WonFights);
