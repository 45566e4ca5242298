using SkiaSharp;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A rarity, such as one that can come. While another one is certain it turns grey; the certain one glows.</summary>
public sealed class RarityPlate : Component
{
    static readonly SKColor Inactive = new(0x73, 0x73, 0x73, 0x59);

    [SceneField] Image _ground = null!, _glow = null!;
    [SceneField] Text _name = null!;
    [SceneField] LocalizableText _title = null!;
    [SceneField] ImageFromBundle2 _icon = null!;

    /// <summary>Heroes are rare in other words than gear.</summary>
    public bool IsOfGear { get; set; }

    /// <param name="guaranteed">Which one is certain to come, if any.</param>
    /// <param name="icon">A blessing or a boost that works for it.</param>
    public void Setup(CreatureRarity rarity, CreatureRarity guaranteed = CreatureRarity.UNDEFINED, string icon = "")
    {
        _title.IDS = IsOfGear ? LocalizationHelper.Rarity(rarity) : LocalizationHelper.RarityOfHeroes(rarity);
        var passedOver = guaranteed != CreatureRarity.UNDEFINED && guaranteed != rarity;
        _ground.Color = passedOver ? Inactive : RarityColorSet.GetColor(rarity);
        _name.Alpha = passedOver ? .35f : 1;
        _glow.Object.SetActive(guaranteed == rarity);
        _icon.Object.SetActive(icon.Length > 0);
        if (icon.Length > 0) _icon.Setup(icon);
    }
}
