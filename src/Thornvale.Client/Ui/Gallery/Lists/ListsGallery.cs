using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: long lists, which build only what is in sight, and what happens when their items change.</summary>
public sealed class ListsGallery : Component
{
    [SceneField] RecycledGrid _cards = null!;
    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _card = null!, _row = null!;
    [SceneField] ActionButton _add = null!, _remove = null!, _shuffle = null!;
    [SceneField] Sprite[] _portraits = [];
    List<int> _heroes = [.. Enumerable.Range(0, 3000)];

    protected override void Awake()
    {
        _cards.SetViews<HeroCard, int>(_card, ShowHero);
        _rows.SetViews<ListsGalleryRow, int>(_row, (row, number) => row.Setup(number, _portraits));
        _rows.SetContent([.. Enumerable.Range(1, 200)], number => number);
        Change(() => { });
        _add.Subscribe(() => Change(() => _heroes.Insert(0, _heroes.Count)));
        _remove.Subscribe(() => Change(() => _heroes.RemoveAt(1)));
        _shuffle.Subscribe(() => Change(() => _heroes = [.. _heroes.Take(12).Shuffle(), .. _heroes.Skip(12)]));
    }

    void Change(Action change)
    {
        change();
        _cards.SetContent(_heroes, hero => hero);
    }

    void ShowHero(HeroCard card, int hero)
    {
        card.Portrait = _portraits[hero % _portraits.Length];
        card.TileColor = (TileColor)(hero % 6 + 1);
        card.Rarity = (CreatureRarity)(hero % 5 + 1);
        card.Level = hero % 60 + 1;
        card.HeroName = $"{hero + 1}";
    }
}
