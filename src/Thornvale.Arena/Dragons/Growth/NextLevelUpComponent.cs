using System.Numerics;

namespace Thornvale.Arena.Dragons;

/// <summary>The trough. It holds as many pieces as the next level takes.</summary>
public sealed class NextLevelUpComponent : Component
{
    const float DropTime = .5f, DropGap = .06f, DropHeight = 1040, MostGap = 99;

    [SceneField] SceneObject _pieces = null!, _maxedLevelPanel = null!;
    [SceneField] Template _piece = null!;
    [SceneField] DragonCostAssetComponent[] _costAssets = [];
    int _level;

    public IDisposable Subscribe(Action<string> cost) => new DisposableGroup([.. _costAssets.Select(view => view.Subscribe(cost))]);

    public void Clear()
    {
        _level = 0;
        foreach (var piece in _pieces.Children.ToArray()) piece.Destroy();
    }

    public void Setup(int level, IReadOnlyList<Price> prices)
    {
        _maxedLevelPanel.SetActive(prices.Count == 0);
        foreach (var (index, view) in _costAssets.Index())
        {
            view.Object.SetActive(index < prices.Count);
            if (index < prices.Count) view.Setup(prices[index]);
        }
        if (level == _level) return;
        var eaten = _pieces.Children.ToArray();
        foreach (var (index, piece) in eaten.Index())
            new Sequence().Interval(index * DropGap / 2).Append(piece.Rect.MoveTo(new(0, 260), DropTime).Ease(Eases.InBack)).Append(piece.Destroy).For(piece.Rect);
        if (prices.Count > 0) Fill(prices[0], delay: eaten.Length > 0 ? .8f : .2f);
        _level = level;
    }

    void Fill(Price food, float delay)
    {
        var gap = Math.Min(MostGap, 700f / Math.Max(1, food.Cost - 1));
        for (var i = 0; i < food.Cost; i++)
        {
            var piece = _piece.Instantiate<ImageFromBundle2>(_pieces);
            piece.Setup(AssetPaths.ItemIcon(food.CurrencyItem));
            var place = new Vector2((i - (food.Cost - 1) / 2f) * gap, i % 3 * -9);
            piece.Rect.Rotation = (i % 2 == 0 ? 1 : -1) * (6 + i * 5 % 11);
            piece.Rect.AnchoredPosition = place + new Vector2(0, DropHeight);
            piece.Rect.MoveTo(place, DropTime).Ease(Eases.OutBounce).Delay(delay + i * DropGap);
        }
    }
}
