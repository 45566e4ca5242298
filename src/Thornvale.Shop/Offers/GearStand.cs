using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>A gear set as its tailor shows it.</summary>
public sealed class GearStand : Component
{
    static readonly string[] Kinds = ["armor", "helmet", "boots", "gloves", "weapon"];

    [SceneField] ImageFromBundle2[] _pieces = [];
    /// <summary>In place of a set that is still to be chosen.</summary>
    [SceneField] ImageFromBundle2 _question = null!;

    /// <summary>The offer may have a picture of the set.</summary>
    [SceneField] OfferPicture _picture = null!;

    public void Show(string set, CrmWindowContent content)
    {
        _picture.Show(content);
        var chosen = set != OfferProgress.NoSet;
        foreach (var (piece, kind) in _pieces.Zip(Kinds)) piece.Setup(chosen ? $"{set}_{kind}" : null);
        _question.Setup(chosen ? null : "random_new_amulet");
    }

    public void CleanUp() => _picture.CleanUp();
}
