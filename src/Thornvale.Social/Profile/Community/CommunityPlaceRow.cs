namespace Thornvale.Social.Profile;

public sealed class CommunityPlaceRow : Component
{
    [SceneField] ListRow _row = null!;
    [SceneField] ActionButton _visit = null!;
    Func<Task> _clicked = () => Task.CompletedTask;

    public void Setup(string place, bool hasGift, Func<Task> visit)
    {
        _clicked = visit;
        _row.TitleIds = $"library.link.{place}";
        _row.NoteIds = hasGift ? "community.gift" : "community.place";
    }

    protected override void Awake() => _visit.Subscribe(() => _clicked());
}
