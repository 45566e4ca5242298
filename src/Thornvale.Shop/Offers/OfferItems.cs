using Thornvale.Core.Model.Promotions;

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
    (string Name, int Amount, bool StandsApart)[] _held = [];

    /// <summary>Again with each change of the offer. When it still holds the same things they stay, since they may be on their way in.</summary>
    /// <param name="clicked">Nothing lets taps through.</param>
    /// <param name="apart">All stand apart, whatever the offer says.</param>
    public void Show(IEnumerable<RewardItem> items, CrmWindowContent content, Func<RewardItem, Task>? clicked = null, bool apart = false)
    {
        bool StandsApart(RewardItem item) => apart || content.IsFeatured(item);
        RewardItem[] all = [.. items];
        (string, int, bool)[] held = [.. all.Select(item => (item.Name, item.Amount, StandsApart(item)))];
        if (held.SequenceEqual(_held)) return;
        Clear();
        _held = held;
        var kinds = all.ToLookup(StandsApart);
        RewardItem[] featured = [.. kinds[true]], others = [.. kinds[false]];
        if (_featured == null) // the best ones in the middle
            (featured, others) = ([], [.. others[..(others.Length / 2)], .. featured, .. others[(others.Length / 2)..]]);
        _featured?.Rect.SizeDelta = new(_featured.Rect.SizeDelta.X, others.Length == 0 ? _tall : _low);
        _featured?.Columns = featured.Length == 4 ? 2 : 3;
        foreach (var item in featured) Add(item, _featuredItem!, _featured!);

        var count = Math.Clamp(others.Length, 1, _places);
        if (_others.Columns == 0) // else its layout file says how they stand
            _others.Cell = new(Math.Min(_most, (_room - (count - 1) * _others.Spacing.X) / count));
        foreach (var item in others.Take(_places)) Add(item, _item, _others);

        void Add(RewardItem item, Template template, GridGroup group)
        {
            var view = template.Instantiate<OfferItem>(group.Object);
            view.Setup(item, content.Assets.GetValueOrDefault(item.Name, ""), clicked == null ? null : () => clicked(item));
            _shown.Add(view);
        }
    }

    public void Clear()
    {
        foreach (var view in _shown) view.Object.Destroy();
        _shown.Clear();
        _held = [];
    }

    /// <summary>One after the other.</summary>
    public void PopIn(float delay)
    {
        foreach (var (index, view) in _shown.Index()) view.Rect.ScaleTo(1, .25f).From(new(0)).Ease(Eases.OutBack).Delay(delay + index * .06f);
    }
}
