namespace Thornvale.Arena.Dragons;

/// <summary>Says what a mission wants, for each kind of requirement.</summary>
public sealed class TavernRequirementTexts(LocalizationManager texts)
{
    /// <summary>The key of the kind's name.</summary>
    public static string NameOf(TavernMissionRequirementType type) => $"tavern.requirements.{type.ToString().ToLowerInvariant()}";

    /// <summary>The sign that heroes bear on their cards; none for what is a number.</summary>
    public static string? PictureOf(TavernMissionRequirementType type, TavernMissionRequirement.Progress parameter) => type switch
    {
        TavernMissionRequirementType.COLOR => FilterLook.Of((TileColor)parameter.Value).Picture,
        TavernMissionRequirementType.FACTION => FilterLook.Of((CreatureFaction)parameter.Value).Picture,
        TavernMissionRequirementType.CLASS => FilterLook.Of((CreatureClass)parameter.Value).Picture,
        _ => null,
    };

    public string Describe(TavernMissionRequirementType type, TavernMissionRequirement.Progress parameter) => type switch
    {
        TavernMissionRequirementType.COLOR => texts.GetText($"color.{parameter.Name.ToLowerInvariant()}"),
        TavernMissionRequirementType.FACTION => texts.GetText(LocalizationHelper.CreatureFactionName((CreatureFaction)parameter.Value)),
        TavernMissionRequirementType.CLASS => texts.GetText(LocalizationHelper.CreatureClass((CreatureClass)parameter.Value)),
        TavernMissionRequirementType.STARS => texts.GetText("tavern.requirements.some_stars", parameter.Name),
        TavernMissionRequirementType.RARITY => texts.GetText(LocalizationHelper.Rarity((CreatureRarity)parameter.Value)),
        _ => texts.GetText("tavern.requirements.some_power", texts.FormatAsShortNumber(parameter.Value)),
    };
}
