namespace Thornvale.Shop.Offers.Paths;

/// <param name="Index">In the whole path, where some may hold nothing.</param>
/// <param name="PackageId">What has to be bought; empty for a free one.</param>
/// <param name="Price">As players read it.</param>
/// <param name="Picture">The address of its tile, as that looks now; empty for the usual one.</param>
/// <param name="Road">The same for the way to the next one.</param>
public sealed record PathStep(int Index, RewardItem Prize, string PackageId, string Price, PathStep.Place At, string Picture, string Road)
{
    public enum Place { TAKEN, NEXT, LOCKED }

    public bool IsFree => PackageId.Length == 0;
}
