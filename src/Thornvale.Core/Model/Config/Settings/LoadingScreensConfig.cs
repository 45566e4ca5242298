namespace Thornvale.Core.Model.Config;

/// <summary>The pictures that loading screens choose from.</summary>
public class LoadingScreensConfig : List<LoadingScreenConfig>;

public class LoadingScreenConfig
{
    /// <summary>The name of the picture's template.</summary>
    public string Id { get; set; } = "";

    /// <summary>How likely the picture is chosen, relative to the others.</summary>
    public float Priority { get; set; }

    /// <summary>The steps that the player must have done in each content to see the picture.</summary>
    public Dictionary<ContentType, int> MinimumSteps { get; set; } = [];
}
