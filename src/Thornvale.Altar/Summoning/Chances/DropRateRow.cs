using SkiaSharp;

namespace Thornvale.Altar.Summoning.Chances;

/// <summary>How often each rarity comes out of one scroll, the rarest first.</summary>
public sealed class DropRateRow : Component
{
    static readonly SKColor Dark = new(0x17, 0x15, 0x2b, 0x50), Light = new(0xff, 0xff, 0xff, 0x0d);

    [SceneField] Image _ground = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text[] _chances = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(ChancesPlusPityWindow.Row row, bool dark)
    {
        _ground.Color = dark ? Dark : Light;
        _name.IDS = row.Name;
        foreach (var (place, text) in _chances.Index())
        {
            var rarity = CreatureRarity.LEGENDARY - place;
            text.Value = _texts.FormatDropRate(row.Chances.GetValueOrDefault(rarity));
            text.Color = rarity == row.Boosted ? Palette.Positive : Palette.Text;
        }
    }
}
