namespace Thornvale.Heroes.Index.Catalogue;

public sealed class IndexRarityHeaderPresenter : Component
{
    [SceneField] Text _title = null!;
    [SceneField] LocalizableText _rarity = null!;
    [SceneField] Image _line = null!;

    public void Setup(IndexRarityHeader header)
    {
        _rarity.IDS = header.Title;
        _title.Color = PaperInk.Of(header.Rarity);
        _line.Color = _title.Color.WithAlpha(128);
    }
}
