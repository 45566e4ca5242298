using Thornvale.Core.Model.State;

namespace Thornvale.Shop.Offers.Paths;

/// <param name="Index">In the whole path, where some may hold nothing.</param>
/// <param name="PackageId">What has to be bought; empty for a free one.</param>
/// <param name="Price">As players read it.</param>
public sealed record PathStep(int Index, RewardItem Prize, string PackageId, string Price, PathStep.Place At)
{
    public enum Place { TAKEN, NEXT, LOCKED }

    public bool IsFree => PackageId.Length == 0;
}
