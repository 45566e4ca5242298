namespace Thornvale.Heroes.Index.Catalogue;

public sealed class IndexRarityHeaderPresenter : Component
{
    [SceneField] Text _title = null!;
    [SceneField] LocalizableText _rarity = null!;
    [SceneField] Image _line = null!;

    public void Setup(CreatureRarity rarity)
    {
        _rarity.IDS = $"heroes.rarity.{rarity}".ToLowerInvariant();
        _title.Color = PaperInk.Of(rarity);
        _line.Color = _title.Color.WithAlpha(128);
    }
}
