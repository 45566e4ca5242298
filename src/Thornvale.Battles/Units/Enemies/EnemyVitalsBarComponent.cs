using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Battles.Units.Enemies;

/// <summary>The bars over an enemy. In overkill its health counts no more.</summary>
public sealed class EnemyVitalsBarComponent : VitalBarComponent
{
    [SceneField] Text _healthCounter = null!;
    [Inject] LocalizationManager _localizationManager = null!;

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
        _healthCounter.Value = Overkilled
            ? _localizationManager.GetText("battlefield.overkill_label")
            : _localizationManager.FormatAsNumber(Math.Max(0, Health));
}
