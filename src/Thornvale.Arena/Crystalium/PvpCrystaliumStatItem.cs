using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Arena.Crystalium;

/// <summary>A crystal in its place. It grows with its level.</summary>
public sealed class PvpCrystaliumStatItem : Component, IClickable
{
    /// <summary>From these levels on it looks larger.</summary>
    static readonly int[] Sizes = [1, 4, 8];

    [SceneField] Image _background = null!, _frame = null!, _crystal = null!;
    [SceneField] Text _levelLabel = null!, _modLabel = null!;
    [SceneField] Sprite _plain = null!, _gold = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(CrystalLevel crystal)
    {
        var (tile, size) = (crystal.Color.ToString().ToLowerInvariant(), Math.Max(1, Sizes.Count(level => crystal.Level >= level)));
        _crystal.Sprite = _assets.Get<Sprite>($"crystal_{tile}_{size}");
        _crystal.Color = _crystal.Color.WithAlpha((byte)(crystal.Level > 0 ? 255 : 90));
        _background.Sprite = _assets.Get<Sprite>($"card_ground_{tile}");
        _background.Object.SetActive(crystal.Level > 0);
        _frame.Object.SetActive(crystal.Level > 0);
        _frame.Sprite = crystal.IsHighest ? _gold : _plain;
        _levelLabel.Value = _texts.FormatAsScope(crystal.Level, crystal.MaxLevel);
        _modLabel.Value = crystal.Bonus > 0 ? crystal.GetBonus(_texts, withSign: true) : "";
    }
}
