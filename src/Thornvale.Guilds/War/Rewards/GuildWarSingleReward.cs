using static Thornvale.Core.Model.State.RewardInfo;

namespace Thornvale.Guilds.War;

/// <summary>One of the chests that a war has brought the guild.</summary>
/// <param name="Index">By which the server knows it.</param>
/// <param name="IsDamaged">The war was not won.</param>
public sealed record GuildWarSingleReward(string WarId, int Index, RewardState State, string PlayerName, bool IsDamaged, bool CanUserOpen, bool IsFromCurrentWar)
{
    /// <summary>Who has opened it.</summary>
    public Member? Opener { get; init; }
    public bool IsOpen => State is RewardState.OPENED_NORMAL or RewardState.OPENED_TREASURE;
    public bool IsTreasure => State is RewardState.CLOSED_TREASURE or RewardState.OPENED_TREASURE;
    public GuildWarEvents.ChestType Type => IsTreasure ? GuildWarEvents.ChestType.TREASURE : GuildWarEvents.ChestType.COMMON;
    public string NameIds => IsTreasure ? "guild_war.chest.treasure" : "guild_war.chest.common";
    public string Picture => GetPicture(IsTreasure, IsOpen, IsDamaged);

    public static string GetPicture(bool isTreasure, bool isOpen, bool isDamaged) =>
        $"item_war_chest_{(isTreasure ? "treasure" : "common")}{(isOpen ? "_open" : "")}{(isDamaged ? "_damaged" : "")}_icon";
}
