namespace Thornvale.Client.Ui.Panels;

/// <summary>Draws the pictures that pass the time while a screen loads.</summary>
public sealed class MainLoader(Gamestate gamestate)
{
    /// <summary>What the player has not seen yet is not shown to him here.</summary>
    public IReadOnlyList<LoadingScreenConfig> Configs { get; init; } =
    [
        new("loading_screen_1", 2),
        new("loading_screen_2", 1, new() { [ContentType.BATTLE] = 1 }),
        new("loading_screen_3", 1, new() { [ContentType.ARENA] = 1 }),
        new("loading_screen_4", 1, new() { [ContentType.DUNGEONS] = 1 }),
    ];

    public LoadingScreenConfig? GetScreen() => DrawLoadingScreen(GetAvailableScreensConfigs());

    public List<LoadingScreenConfig> GetAvailableScreensConfigs() => [.. Configs.Where(config => config.MinimumSteps?.All(Holds) ?? true)];

    public static LoadingScreenConfig? DrawLoadingScreen(IReadOnlyList<LoadingScreenConfig> configs) => configs.RandomElementByWeight(config => config.Priority);

    bool Holds(KeyValuePair<ContentType, int> step) =>
        step.Key == ContentType.BATTLE ? gamestate.ScheduledOnboarding.Length == 0
        : gamestate.OnBoardProgress.ContentTutorialProgress.TryGetValue(step.Key, out var progress) ? progress >= step.Value
        : gamestate.OnBoardProgress.IsUnlocked(step.Key);
}

/// <param name="Id">The picture.</param>
/// <param name="Priority">How often it is drawn, compared with the others.</param>
/// <param name="MinimumSteps">How far each part of the game must have been explained to the player.</param>
public sealed record LoadingScreenConfig(string Id, float Priority, Dictionary<ContentType, int>? MinimumSteps = null);
