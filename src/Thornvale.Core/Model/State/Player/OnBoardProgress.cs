namespace Thornvale.Core.Model.State;

/// <summary>Which parts of the game are open, and how far each has been explained.</summary>
public class OnBoardProgress
{
    public const int DIALOGUE = 10;
    public const int DROPDOWN = 20;
    public const int WINDOW = 30;
    public const int COMPLETE_DIFFICULTY = 30;
    public const int COMPLETE_AWAKE = 600;
    public const int COMPLETE = 1000;

    [Replaced] public List<string> HexesTutorialShown { get; set; } = [];
    [Replaced] public List<ContentType> UnlockedContents { get; set; } = [];
    [Replaced] public Dictionary<ContentType, int> ContentTutorialProgress { get; set; } = [];

    public int GetProgress(ContentType content) => ContentTutorialProgress.GetValueOrDefault(content);
    public bool IsUnlocked(ContentType content) => UnlockedContents.Contains(content);
    public bool ContentToShow(ContentType content, int stage) => IsUnlocked(content) && GetProgress(content) < stage;
    public bool IsCompleted(ContentType content) => IsOnBoardCompleted(content, GetProgress(content));

    public static bool IsOnBoardCompleted(ContentType content, int stage) => stage >= content switch
    {
        ContentType.DIFFICULTY_HARD or ContentType.DIFFICULTY_BRUTAL or ContentType.DIFFICULTY_INFERNO => COMPLETE_DIFFICULTY,
        ContentType.AWAKENING => COMPLETE_AWAKE,
        _ => COMPLETE,
    };

    /// <summary>Holds until the server's next word on it.</summary>
    public void SetTmpProgress(ContentType content, int stage) => ContentTutorialProgress[content] = stage;

    public void Reset()
    {
        ContentTutorialProgress.Clear();
        UnlockedContents.Clear();
    }
}
