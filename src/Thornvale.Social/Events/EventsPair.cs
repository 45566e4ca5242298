namespace Thornvale.Social.Events;

/// <summary>Two small bills side by side.</summary>
public sealed record EventsPair(EventsItemBase Left, EventsItemBase Right);

public sealed class EventsPairPresenter : Component
{
    [SceneField] EventsItemPresenter _left = null!, _right = null!;

    public void Show(EventsPair pair, Action<EventsItemBase> open)
    {
        _left.Show(pair.Left, open);
        _right.Show(pair.Right, open);
    }
}
