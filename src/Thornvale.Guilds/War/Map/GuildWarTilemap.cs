using System.Numerics;

namespace Thornvale.Guilds.War;

/// <summary>The land of both guilds, with the river in the middle of the screen. It is larger than that, so that no edge shows.</summary>
public sealed class GuildWarTilemap : Component
{
    /// <summary>Between the two gates.</summary>
    static readonly Vector2 River = new(0, .75f);

    [SceneField] RectTransform _land = null!;
    [SceneField] HexCollectionView _tiles = null!;
    [SceneField] SceneObject _statuses = null!;
    [SceneField] Template _tile = null!, _status = null!;
    readonly Dictionary<FieldIdType, (GuildWarMapTile Tile, GuildWarMapTileStatus Status)> _fields = [];

    public float Zoom { set => _land.Scale = new(value); }

    public void Setup(GuildWarMapConfig map, Func<FieldIdType, Task<Result>> onClick, Func<FieldIdType, Task<Result>> onLongPress)
    {
        Cleanup();
        var tiles = map.Tiles.ToDictionary(tile => tile.Name);
        _tiles.Center = tiles[map.CenterHexName].Axial;
        _tiles.Refresh(map.Tiles.Select(tile => new HexKey(tile.Axial, tile.Name)), key =>
        {
            var tile = _tile.Instantiate<GuildWarMapTile>(_tiles.Object);
            tile.Setup(tiles[key.Name], onClick, onLongPress);
            if (tiles[key.Name].Type != GuildWarMapTileConfig.FieldType.EMPTY) _fields[tile.Field] = (tile, AddStatus(key.Coords));
            return tile.Rect;
        });
        _tiles.Rect.AnchoredPosition = -_tiles.GetHexPosition(default) - River * new Vector2(_tiles.ItemWidth, _tiles.ItemHeight);
    }

    GuildWarMapTileStatus AddStatus(Axial place)
    {
        var status = _status.Instantiate<GuildWarMapTileStatus>(_statuses);
        status.Rect.AnchorMin = status.Rect.AnchorMax = default;
        status.Rect.AnchoredPosition = _tiles.GetHexPosition(place);
        return status;
    }

    public void Refresh(IEnumerable<FieldInfo> fields, bool isWar, long now)
    {
        foreach (var field in fields)
        {
            if (!_fields.TryGetValue(field.Id, out var view)) continue;
            view.Tile.SetOwner(field.Owned, chosen: field is { HasAim: true, AimType: FieldAimType.ATTACK_FIRST });
            view.Tile.IsFar = isWar && !field.Available;
            view.Status.Show(field, isWar, now);
        }
    }

    public void RefreshTimer(IEnumerable<FieldInfo> fields, long now)
    {
        foreach (var field in fields)
            if (_fields.TryGetValue(field.Id, out var view)) view.Status.ShowTime(field, now);
    }

    public void Cleanup()
    {
        _tiles.Clear();
        foreach (var (_, status) in _fields.Values) status.Object.Destroy();
        _fields.Clear();
    }
}
