namespace Thornvale.Social.Events;

/// <summary>Who has done how much for a guild's event.</summary>
public sealed class EventContributionsBlock : EventBlock
{
    [SceneField] EventPlayerList _list = null!;
    bool _isTold;

    public override void Show(EventsDetailsPanel panel)
    {
        _list.Show(panel.Contributions, panel.ShowReward);
        if (!_isTold) panel.ContributionsShown();
        _isTold = true;
    }
}
