using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop.Offers;

/// <summary>Lays out what an offer holds. What it is proud of stands apart, if there is a place for that.</summary>
public sealed class OfferItems : Component
{
    [SceneField] GridGroup _others = null!;
    [SceneField(Optional = true)] GridGroup? _featured = null;
    [SceneField] Template _item = null!;
    [SceneField(Optional = true)] Template? _featuredItem = null;
    /// <summary>How wide one of them is at most, and how much room there is for all.</summary>
    [SceneField] float _most = 104, _room = 460;
    /// <summary>The height of what stands apart: alone, and above the others.</summary>
    [SceneField] float _tall = 880, _low = 670;
    /// <summary>More are not shown.</summary>
    [SceneField] int _places = 100;
    readonly List<OfferItem> _shown = [];

    /// <param name="featured">The names of those that stand apart.</param>
    /// <param name="clicked">Nothing lets taps through.</param>
    public void Show(IReadOnlyCollection<RewardItem> items, CrmWindowContent content, IReadOnlyCollection<string> featured, Func<RewardItem, Task>? clicked = null)
    {
        Clear();
        bool IsFeatured(RewardItem item) => _featured != null && featured.Contains(item.Name);
        var count = Math.Clamp(items.Count(item => !IsFeatured(item)), 1, _places);
        _featured?.Rect.SizeDelta = new(_featured.Rect.SizeDelta.X, items.All(IsFeatured) ? _tall : _low);
        _featured?.Columns = items.Count(IsFeatured) == 4 ? 2 : 3;
        var size = Math.Min(_most, (_room - (count - 1) * _others.Spacing.X) / count);
        _others.Cell = new(size);
        foreach (var item in items.Take(_places))
        {
            var apart = IsFeatured(item);
            var view = (apart ? _featuredItem! : _item).Instantiate<OfferItem>((apart ? _featured! : _others).Object);
            view.Setup(item, content.Assets.GetValueOrDefault(item.Name, ""), clicked == null ? null : () => clicked(item));
            _shown.Add(view);
        }
    }

    public void Clear()
    {
        foreach (var view in _shown) view.Object.Destroy();
        _shown.Clear();
    }

    /// <summary>One after the other.</summary>
    public void PopIn(float delay)
    {
        foreach (var (index, view) in _shown.Index()) view.Rect.ScaleTo(1, .25f).From(new(0)).Ease(Eases.OutBack).Delay(delay + index * .06f);
    }
}
