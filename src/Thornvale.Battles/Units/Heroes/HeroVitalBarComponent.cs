namespace Thornvale.Battles.Units.Heroes;

/// <summary>The bars below a hero's card. The shield counts with the health.</summary>
public sealed class HeroVitalBarComponent : VitalBarComponent
{
    [SceneField] Text _healthLabel = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    protected override void ShowLabel()
    {
        var value = Health + Shield;
        _healthLabel.Value = value < 1 ? _localizationManager.GetText("battlefield.dead_label") : _localizationManager.FormatAsNumber(value);
        _healthLabel.Color = value < 1 ? Palette.TextSoft : Palette.Text;
    }
}
