using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>Gear and portraits stand at both sides of an offer's picture.</summary>
public sealed class OfferPieces : Component
{
    const int PlacesAtASide = 3;

    [SceneField] SceneObject _left = null!, _right = null!;
    [SceneField] Template _piece = null!;
    [Inject] GameConfig _config = null!;
    readonly List<OfferItem> _shown = [];

    /// <summary>The set to which they belong; nothing without gear.</summary>
    public string? Set { get; private set; }

    /// <param name="clicked">Nothing lets taps through.</param>
    /// <returns>All else, which finds its place elsewhere.</returns>
    public RewardItem[] Show(IEnumerable<RewardItem> items, CrmWindowContent content, Func<RewardItem, Task>? clicked = null)
    {
        Clear();
        var pieces = items.ToLookup(item => _config.GameItemsConfig.GetCategory(item.Name) is GameItemCategory.GEAR or GameItemCategory.AVATAR);
        foreach (var (index, piece) in pieces[true].Index())
        {
            var view = _piece.Instantiate<OfferItem>(index < PlacesAtASide ? _left : _right);
            view.Setup(piece, content.Assets.GetValueOrDefault(piece.Name, ""), clicked == null ? null : () => clicked(piece));
            _shown.Add(view);
        }
        Set = pieces[true].Select(piece => _config.GearConfig.GetGearSetModification(piece.Name)?.Set).FirstOrDefault(set => set != null);
        return [.. pieces[false]];
    }

    public void Clear()
    {
        foreach (var view in _shown) view.Object.Destroy();
        _shown.Clear();
    }
}
