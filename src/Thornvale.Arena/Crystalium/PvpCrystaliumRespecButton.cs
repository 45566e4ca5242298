namespace Thornvale.Arena.Crystalium;

/// <summary>An orb under the crystals of its colour, and how many of them the player has.</summary>
public sealed class PvpCrystaliumRespecButton : Component, IClickable
{
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!, _orb = null!;
    [SceneField] Text _value = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public TileColor TileColor { get; set; }

    /// <param name="active">There is something to take back.</param>
    public void Setup(int value, bool active)
    {
        _orb.Sprite = _assets.Get<Sprite>(AssetPaths.ItemIcon($"orb_{TileColor.ToString().ToLowerInvariant()}"));
        _value.Value = _texts.FormatAsNumber(value);
        _value.Color = active ? Palette.Text : Palette.TextOff;
        _button.Interactable = active;
        _ground.Grey = _orb.Grey = !active;
    }
}
