namespace Thornvale.Client.Services.Filters;

/// <summary>Narrows a list of squads. Where nothing is chosen, all of them show.</summary>
public sealed class SquadsFilter
{
    public enum SetStatus { SET, UNSET }
    public enum WinRatio { POSITIVE, NEGATIVE }
    public enum CheckBox { ONLY_MINE }

    public HashSet<SetStatus> SetStatuses { get; } = [];
    public HashSet<CreatureRarity> Rarities { get; } = [];
    public HashSet<WinRatio> WinRatios { get; } = [];
    public HashSet<CheckBox> CheckBoxes { get; } = [];

    public bool IsActive => SetStatuses.Count + Rarities.Count + WinRatios.Count + CheckBoxes.Count > 0;

    public void Reset()
    {
        SetStatuses.Clear();
        Rarities.Clear();
        WinRatios.Clear();
        CheckBoxes.Clear();
    }

    /// <param name="isSet">It stands on a field.</param>
    public bool Matches(CreatureRarity rarity, bool isSet, int won, int lost, bool isMine) =>
        Allows(Rarities, rarity) && Allows(SetStatuses, isSet ? SetStatus.SET : SetStatus.UNSET) &&
        Allows(WinRatios, won < lost ? WinRatio.NEGATIVE : WinRatio.POSITIVE) &&
        (isMine || !CheckBoxes.Contains(CheckBox.ONLY_MINE));

    static bool Allows<T>(HashSet<T> chosen, T value) => chosen.Count == 0 || chosen.Contains(value);
}
