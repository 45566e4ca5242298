namespace Thornvale.Core.Model.State;

/// <summary>The quest line that leads a player through the game.</summary>
public class PathOfDestiny
{
    public QuestsCollection? Quests { get; set; }
    [Replaced] public List<string> FinishedQuests { get; set; } = [];
}

public class QuestsCollection : Collection<string, Quest>;

public class Quest
{
    public string Id { get; set; } = "";
    public int Counter { get; set; }
    public bool Claimed { get; set; }
    public bool Locked { get; set; }
}
