namespace Thornvale.Social.Events;

/// <summary>What brings points. The page may say where all of it can be done.</summary>
public sealed class EventQuestsBlock : EventBlock
{
    [SceneField] Template _row = null!;
    readonly Dictionary<string, EventStepPresenter> _rows = [];
    Action? _way;

    public override void Setup(HelpBlock block, Action<string> openLink)
    {
        base.Setup(block, openLink);
        if (block.Text.Length > 0) _way = () => openLink(block.Text);
    }

    public override void Show(EventsDetailsPanel panel)
    {
        foreach (var step in panel.Steps)
        {
            if (!_rows.TryGetValue(step.Id, out var row)) _rows[step.Id] = row = _row.Instantiate<EventStepPresenter>(Object);
            row.Show(panel, _way == null ? step : step with { Go = _way });
        }
    }
}
