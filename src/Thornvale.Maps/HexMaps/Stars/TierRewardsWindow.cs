namespace Thornvale.Maps.HexMaps.Stars;

/// <summary>What is in a chest that takes more stars.</summary>
public sealed class TierRewardsWindow(WindowStack windowStack, ItemTooltipHelper itemTooltips, StarsTierConfig tier, string hexMapId, int missingStars)
{
    /// <summary>Text keys: a single item introduces itself, several are those of the region.</summary>
    public string Name => tier.Rewards is [var only] ? LocalizationHelper.GameItemName(only.Name) : LocalizationHelper.RegionName(hexMapId);
    public string Description => tier.Rewards is [var only] ? LocalizationHelper.GameItemDescription(only.Name) : $"region.{hexMapId}.description";

    public int Stars => tier.Stars;
    public int MissingStars => missingStars;
    public IEnumerable<RewardItem> PotentialRewards => tier.GetRewards();

    public void CloseAction() => windowStack.Pop().Forget();
    public void ShowTooltip(RewardItem reward) => itemTooltips.OpenItemWindowAsync(reward, CreatureWindowLocation.HEX_MAP).Forget();
}

public static class StarsTierExtensions
{
    /// <summary>As icons show them.</summary>
    public static IReadOnlyList<RewardItem> GetRewards(this StarsTierConfig tier) =>
        [.. tier.Rewards.Select(reward => new RewardItem { Name = reward.Name, Amount = reward.AmountMin })];
}
