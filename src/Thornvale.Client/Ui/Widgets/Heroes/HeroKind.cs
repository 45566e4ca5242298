using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>How rare a hero is, and what he does in battle: "Epic, Healer, Specialist".</summary>
public sealed class HeroKind : Component
{
    [SceneField] LocalizableText _rarity = null!, _class = null!, _role = null!;
    [SceneField] Text _rarityText = null!;
    [SceneField] ImageFromBundle2 _classIcon = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <param name="configId">Words change with whom they are said of.</param>
    public void Setup(string configId, CreatureRarity rarity, CreatureClass heroClass)
    {
        var name = LocalizationHelper.CreatureName(configId);
        _rarity.IDS = _texts.SaidOf(name, LocalizationHelper.Rarity(rarity));
        _rarityText.Color = RarityColorSet.GetColor(rarity);
        _class.IDS = _texts.SaidOf(name, LocalizationHelper.CreatureClass(heroClass));
        _classIcon.Setup($"class_{heroClass}".ToLowerInvariant());
        _role.IDS = Role(heroClass) is { } role ? _texts.SaidOf(name, $"creature.class_type.{role}") : "";
    }

    static string? Role(CreatureClass heroClass) => heroClass switch
    {
        CreatureClass.MAGE or CreatureClass.ASSASSIN or CreatureClass.WARRIOR or CreatureClass.RANGER => "attacker",
        CreatureClass.HEALER or CreatureClass.SUPPORT or CreatureClass.WARLOCK => "specialist",
        CreatureClass.GUARDIAN or CreatureClass.BRUISER or CreatureClass.WARDEN => "tank",
        _ => null,
    };
}
