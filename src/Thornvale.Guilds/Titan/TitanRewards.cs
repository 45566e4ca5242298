using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Guilds;

/// <summary>The chests that the present titan guards, and how much damage each of them asks for.</summary>
public sealed class TitanRewards(GuildsService guilds, GuildDetails guild, IUserAccount account)
{
    /// <summary>From the common one to the best.</summary>
    static readonly string[] Pictures = ["item_chest_legendary_icon", "item_chest_epic_icon", "item_chest_rare_icon", "item_chest_common_icon"];
    static readonly string[] Chests = ["golden", "amethyst", "sapphire", "silver"];

    GetGuildTitanPotentialRewardsResponse _tiers = new();
    (string Guild, int? Titan) _loaded;

    /// <summary>Each guild counts its titans for itself.</summary>
    (string Guild, int? Titan) Present => (guild.Id, guild.RaidBoss?.Id);

    /// <summary>The best first. Nothing until they have come.</summary>
    public IReadOnlyList<GuildTitanDamageTier> GetTiers(TitanRewardType type) =>
        _loaded != Present ? [] : type == TitanRewardType.GUILD ? _tiers.GuildTiers : _tiers.IndividualTiers;

    public long GetDamage(TitanRewardType type) =>
        guild.RaidBoss?.FightHistory.AllItemsEnumerable.Where(fight => type == TitanRewardType.GUILD || fight.PlayerId == account.UserId)
            .Sum(fight => fight.TitanReceiveDamage) ?? 0;

    public int OwnFights => guild.RaidBoss?.FightHistory.AllItemsEnumerable.Count(fight => fight.PlayerId == account.UserId) ?? 0;

    /// <summary>The best chest that was earned, or nothing.</summary>
    public GuildTitanDamageTier? GetReached(TitanRewardType type) => GetTiers(type).Where(tier => tier.DamageMin <= GetDamage(type)).MinBy(tier => tier.Tier);

    public static string GetPicture(int tier) => Pictures[Math.Clamp(tier - 1, 0, Pictures.Length - 1)];

    /// <summary>The same as a <see cref="Client.Ui.Windows.ClaimChestRewardWindow.Chest"/> that opens.</summary>
    public static string GetChest(int tier) => Chests[Math.Clamp(tier - 1, 0, Chests.Length - 1)];

    /// <summary>Asks once for each titan.</summary>
    public async Task<Result> Load(CancellationToken cancel)
    {
        var titan = Present;
        if (titan.Titan == null || titan == _loaded) return Result.Ok;
        var tiers = await guilds.GetTitanPotentialRewards(cancel);
        if (tiers.Success) (_tiers, _loaded) = (tiers.Data!, titan);
        return tiers;
    }
}
