namespace Thornvale.Social.Events;

/// <summary>The places of a tournament, and what they bring.</summary>
public sealed class EventStandingsBlock : EventBlock
{
    [SceneField] EventPlayerList _list = null!;
    [SceneField] ActionButton _claimButton = null!;
    EventsDetailsPanel? _panel;

    protected override void Awake() => _claimButton.Subscribe(() => _panel!.ClaimPlace());

    public override void Show(EventsDetailsPanel panel)
    {
        _panel = panel;
        _list.Show(panel.Standings, panel.ShowReward);
        _claimButton.Object.SetActive(panel.CanClaimPlace);
    }
}
