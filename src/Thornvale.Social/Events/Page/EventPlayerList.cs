namespace Thornvale.Social.Events;

/// <summary>People in the order of their points.</summary>
public sealed class EventPlayerList : Component
{
    [SceneField] SceneObject _rows = null!;
    [SceneField] Text _empty = null!;
    [SceneField] Template _row = null!;
    readonly List<EventPlayerRow> _shown = [];

    /// <summary>The words while there is nobody.</summary>
    [TextKey] public string EmptyIds { get; set; } = "";

    public void Show(IReadOnlyList<EventPlayer> players, Action<RewardItem> showReward)
    {
        while (_shown.Count < players.Count) _shown.Add(_row.Instantiate<EventPlayerRow>(_rows));
        foreach (var (index, row) in _shown.Index())
        {
            row.Object.SetActive(index < players.Count);
            if (index < players.Count) row.Show(players[index], showReward);
        }
        _empty.SetText("", players.Count == 0 ? EmptyIds : "");
    }
}
