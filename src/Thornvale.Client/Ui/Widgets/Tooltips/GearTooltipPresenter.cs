using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The main value first, then as many others as the piece has.</summary>
public sealed class GearTooltipPresenter : PanelBase<GearTooltip>
{
    [SceneField] SceneObject _separator = null!;
    [SceneField] LocalizableText[] _statsNames = [];
    [SceneField] Text[] _statsValues = [];
    [Inject] LocalizationManager _localizationManager = null!;

    protected override void BindModel()
    {
        Set(Model.Gear.MainStat, _statsNames[0], _statsValues[0]);
        var others = Model.Gear.AdditionalStats;
        _separator.SetActive(others.Length > 0);
        for (var row = 1; row < _statsNames.Length; row++)
        {
            var used = row <= others.Length;
            _statsNames[row].Object.Parent!.SetActive(used);
            if (used) Set(others[row - 1], _statsNames[row], _statsValues[row]);
        }
    }

    void Set(StatisticsModification stat, LocalizableText name, Text value)
    {
        name.IDS = LocalizationHelper.GearSubStat(stat.Statistics);
        value.Value = _localizationManager.FormatStat(stat);
    }
}
