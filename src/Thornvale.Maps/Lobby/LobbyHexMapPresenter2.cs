using System.Numerics;

namespace Thornvale.Maps.Lobby;

/// <summary>The vale as far as the window reaches, and farther: the player drags it to look around.</summary>
public sealed class LobbyHexMapPresenter2 : LobbyHexMapPresenter
{
    const float ScrollTime = .6f, LookTime = 2;

    LobbyTileComponent? _lastWithNotification;

    protected override void BindModel()
    {
        base.BindModel();
        ScrollRect.Horizontal = true;
        Model.NextTileWithNotificationSelected += ScrollToNextTileWithNotification;
        Model.OnDisableFeaturesAnimation += Return;
        Model.OnUnlockFeaturesAnimation = Approach;
        Model.WideLobbyAnimation = LookAround;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.NextTileWithNotificationSelected -= ScrollToNextTileWithNotification;
            Model.OnDisableFeaturesAnimation -= Return;
            (Model.OnUnlockFeaturesAnimation, Model.WideLobbyAnimation, _lastWithNotification) = (null, null, null);
        }));
    }

    void Return() => ScrollToCenter(ScrollTime);

    /// <summary>From left to right, what the middle doesn't show; then back there.</summary>
    void ScrollToNextTileWithNotification()
    {
        _lastWithNotification = Tiles.Where(tile => tile.State.Notification && tile.Config.ParentTile.Length == 0 && !ShownAtRest(tile.Rect)).OrderBy(Place)
            .FirstOrDefault(tile => _lastWithNotification == null || Place(tile) > Place(_lastWithNotification));
        if (_lastWithNotification == null) Return();
        else ScrollRect.ScrollTo(_lastWithNotification.Rect, ScrollTime);

        static float Place(LobbyTileComponent tile) => tile.Rect.AnchoredPosition.X;
    }

    /// <summary>Shows tiles of which a lesson speaks, unless they are in sight already.</summary>
    Task Approach(IReadOnlyList<Destination> shown) => Approach(tile => shown.Contains(tile.Way));

    async Task Approach(Func<LobbyTile, bool> isShown)
    {
        var tiles = Tiles.Where(tile => tile.Tile != null && isShown(tile.Tile)).ToArray();
        if (tiles.All(tile => ShownAtRest(tile.Rect))) return;
        var middle = tiles.Aggregate(default(Vector2), (sum, tile) => sum + tile.Rect.AnchoredPosition) / tiles.Length;
        await ScrollRect.ScrollTo(tiles.MinBy(tile => Vector2.Distance(tile.Rect.AnchoredPosition, middle))!.Rect, ScrollTime).Wait(Lifetime);
    }

    async Task LookAround()
    {
        var height = ScrollRect.NormalizedPosition.Y;
        await ScrollRect.ScrollTo(new Vector2(0, height), LookTime).Wait(Lifetime);
        await ScrollRect.ScrollTo(new Vector2(1, height), LookTime).Wait(Lifetime);
        ScrollToCenter(LookTime);
        await Game.Loop.Delay(LookTime, Lifetime);
    }

    protected override async Task TutorialUnlockButtons()
    {
        await Approach(tile => tile.OpensAfterLesson);
        await base.TutorialUnlockButtons();
        Return();
    }
}
