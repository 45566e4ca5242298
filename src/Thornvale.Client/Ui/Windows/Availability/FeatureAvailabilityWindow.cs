using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

public enum FeatureStatus { LOCKED, UNLOCKED }

/// <summary>Introduces a part of the game or a region: what it is and, while it is closed, where it opens. Push it for its answer.</summary>
public sealed class FeatureAvailabilityWindow(WindowStack windowStack) : ConfirmWindow2(windowStack)
{
    public FeatureStatus Status { get; set; }

    /// <summary>Text keys. A closed feature has a title and a line on how it opens.</summary>
    public string MainTitleLocked { get; set; } = "";
    public string AuxTitleLocked { get; set; } = "";
    public string MainTitleUnlocked { get; set; } = "";
    public string AuxTitleUnlocked { get; set; } = "";

    /// <summary>The name of a picture.</summary>
    public string GraphicAssetName { get; set; } = "";

    /// <summary>The figure of whoever one meets there; nobody at a region.</summary>
    public string Keeper { get; set; } = "";

    /// <summary>What a region opens: places by their names, with their tags.</summary>
    public IReadOnlyDictionary<string, List<string>>? FeaturesOnRegion { get; set; }

    /// <summary>Shown where there are no features.</summary>
    public IReadOnlyList<RewardItem>? PotentialRewards { get; set; }
    public Difficulty Difficulty { get; set; }
}
