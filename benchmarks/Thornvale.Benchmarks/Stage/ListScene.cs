using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Stage;

/// <summary>A recycled list of five thousand heroes, through which the player throws himself.</summary>
sealed class ListScene
{
    const int Heroes = 5000;
    readonly RecycledGrid _list;
    readonly Sprite[] _portraits = [.. new[] { "brannoc", "sylvenna", "oldwick", "nyx" }.Select(name => Content.Assets.Get<Sprite>(name + "_card"))];

    public ListScene()
    {
        Game.Fonts.Load(Content.Assets);
        var templates = new Templates(Content.Assets, typeof(HeroCard).Assembly);
        _list = new SceneObject("list", Game.NewScene("list").Root).Add(new RecycledGrid { Cell = new(236, 324), Animated = false });
        _list.Rect.Fill();
        _list.SetViews<HeroCard, int>(templates.Get("HeroCard"), (card, hero) =>
        {
            card.Portrait = _portraits[hero % _portraits.Length];
            card.TileColor = (TileColor)(hero % 6 + 1);
            card.Rarity = (CreatureRarity)(hero % 5 + 1);
            card.Level = hero % 60 + 1;
            card.HeroName = $"Hero {hero % 100}";
        });
        Refill();
    }

    public Game Game { get; } = new();

    public void Refill() => _list.SetContent([.. Enumerable.Range(0, Heroes)], hero => hero);

    /// <summary>A third of a screen each frame.</summary>
    public void Throw(int frame) => _list.ScrollTo(frame * 8 % Heroes);
}
