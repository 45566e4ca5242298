using System.Globalization;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

public sealed class BattleRulesWindowPresenter : WindowPresenter<BattleRulesWindow>
{
    [SceneField] SceneObject _traps = null!, _loadingIndicator = null!;
    [SceneField] Template _trap = null!;
    [SceneField] LocalizableText _others = null!;
    [SceneField] ActionButton _confirmButton = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_confirmButton.Subscribe(Close));
        Model.OnChanged += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.OnChanged -= Refresh;

    void Refresh()
    {
        foreach (var row in _traps.Children.ToArray()) row.Destroy();
        foreach (var trap in Model.Traps)
            _trap.Instantiate<CreatureSkillRow>(_traps).Setup(new(SkillUse.PASSIVE, trap.PassiveIcon,
                LocalizationHelper.PassiveSkillNameKey(trap.PassiveAbilityId), LocalizationHelper.PassiveSkillDescriptionKey(trap.PassiveAbilityId)));
        _traps.SetActive(Model.Traps.Count > 0);
        _loadingIndicator.SetActive(!Model.HasLoadedRules);
        _others.Object.SetActive(Model.HasLoadedRules);
        if (Model.HasLoadedRules)
            _others.SetIdsWithParams($"battle_event.special_rules.{Model.BattleId}.description",
                Model.TurnsForMaxStars.ToString(CultureInfo.InvariantCulture), Model.MaxTurns.ToString(CultureInfo.InvariantCulture));
    }
}
