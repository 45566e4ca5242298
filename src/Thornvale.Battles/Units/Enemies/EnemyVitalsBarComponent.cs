namespace Thornvale.Battles.Units.Enemies;

/// <summary>The bars over an enemy. Only a titan's health is counted, until he is in overkill.</summary>
public sealed class EnemyVitalsBarComponent : VitalBarComponent
{
    [SceneField] Text _healthCounter = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public bool IsCounted { get; set; }
    public bool Overkilled
    {
        get;
        set
        {
            field = value;
            ShowLabel();
        }
    }

    protected override void ShowLabel() =>
        _healthCounter.Value = Overkilled ? _localizationManager.GetText("battlefield.overkill_label")
            : IsCounted ? _localizationManager.FormatAsNumber(Math.Max(0, Health)) : "";
}
