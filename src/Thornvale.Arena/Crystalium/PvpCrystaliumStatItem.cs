namespace Thornvale.Arena.Crystalium;

/// <summary>A crystal in its bed. It glimmers from the start, grows with its level, and shines once it is planted.</summary>
public sealed class PvpCrystaliumStatItem : Component, IClickable
{
    const float Seedling = .7f;
    const float Faint = .45f;

    /// <summary>From these levels on it has more points.</summary>
    static readonly int[] Sizes = [1, 4, 8];

    [SceneField] Image _glow = null!, _crystal = null!;
    [SceneField] Text _levelLabel = null!, _modLabel = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(CrystalLevel crystal)
    {
        var (tile, size) = (crystal.Color.ToString().ToLowerInvariant(), Math.Max(1, Sizes.Count(level => crystal.Level >= level)));
        _crystal.Sprite = _assets.Get<Sprite>($"crystal_{tile}_{size}");
        _crystal.Rect.Scale = new(Seedling + (1 - Seedling) * crystal.Level / Math.Max(1, crystal.MaxLevel));
        _glow.Sprite = _assets.Get<Sprite>($"glow_{tile}");
        _glow.Alpha = crystal.Level > 0 ? 1 : Faint;
        _levelLabel.Value = _texts.FormatAsScope(crystal.Level, crystal.MaxLevel);
        _levelLabel.Color = crystal.IsHighest ? Palette.TextGold : crystal.Level > 0 ? Palette.Text : Palette.TextSoft;
        _modLabel.Value = crystal.Bonus > 0 ? crystal.GetBonus(_texts, withSign: true) : "";
    }
}
