using System.Globalization;

namespace Thornvale.Client.Ui.Windows;

public sealed class BattleRulesWindowPresenter : SpecialRulesWindowPresenter<BattleRulesWindow>
{
    [SceneField] SceneObject _traps = null!;
    [SceneField] Template _trap = null!;
    [SceneField] LocalizableText _others = null!;

    protected override void ShowRules()
    {
        foreach (var row in _traps.Children.ToArray()) row.Destroy();
        foreach (var trap in Model.Traps)
            _trap.Instantiate<CreatureSkillRow>(_traps).Setup(new(SkillUse.PASSIVE, trap.PassiveIcon,
                LocalizationHelper.PassiveSkillNameKey(trap.PassiveAbilityId), LocalizationHelper.PassiveSkillDescriptionKey(trap.PassiveAbilityId)));
        _traps.SetActive(Model.Traps.Count > 0);
        _others.Object.SetActive(Model.HasLoadedRules);
        if (Model.HasLoadedRules)
            _others.SetIdsWithParams($"battle_event.special_rules.{Model.BattleId}.description",
                Model.TurnsForMaxStars.ToString(CultureInfo.InvariantCulture), Model.MaxTurns.ToString(CultureInfo.InvariantCulture));
    }
}
