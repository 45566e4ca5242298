namespace Thornvale.Maps.HexMaps.Details;

/// <summary>Tells of the selected place.</summary>
public abstract class HexDetailPanel : IChanges
{
    public event Action? OnChange;

    public HexMapTileConfig Tile { get; private set; } = new();
    public HexMapState.TileState? TileState { get; private set; }
    public Action? CloseClicked { get; set; }

    public void CloseAction() => CloseClicked?.Invoke();

    protected void Setup(HexMapTileConfig tile, HexMapState state)
    {
        (Tile, TileState) = (tile, state.GetTileState(tile.Name));
        OnChange?.Invoke();
    }
}
