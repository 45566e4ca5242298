using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>A gem, as it lies on the board or as it could.</summary>
public sealed class DebugTileButton : Component, IClickable
{
    [SceneField] Image _image = null!, _frame = null!;
    [Inject] IAssets _assets = null!;

    public bool Chosen { set => _frame.Object.SetActive(value); }

    public void Set(ITile? tile)
    {
        var name = $"tile_{tile?.Color.ToString().ToLowerInvariant()}";
        _image.SetSprite(tile is null or EmptyTile ? null : _assets.Get<Sprite>(tile is BattleComboTile combo ? $"{name}_combo_{combo.Power + 1}" : name));
    }
}
