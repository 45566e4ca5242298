using Thornvale.Client.Services.Localization;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;
using Thornvale.Stage;

namespace Thornvale.Battles.Board;

/// <summary>Asks for the target of a skill or booster. It covers the board, so that nobody swaps meanwhile.</summary>
public sealed class SkillTargetWindowPresenter : Component
{
    [SceneField] LocalizableText _name = null!, _description = null!, _request = null!;
    [SceneField] Image _icon = null!;
    [SceneField] Button _cancel = null!;
    [Inject] IAssets _assets = null!;
    Action? _onCancelHeroSkill;

    protected override void Awake() => _cancel.Clicked += () => _onCancelHeroSkill?.Invoke();

    public void Show(BaseSkillConfig skillConfig, bool noValidTargets, string baseSkillId, Action onCancelHeroSkill) =>
        Show(skillConfig.IconId, LocalizationHelper.SkillNameKey(baseSkillId), LocalizationHelper.SkillDescriptionKey(skillConfig.SkillId), noValidTargets, onCancelHeroSkill);

    public void Show(Booster booster, bool noValidTargets, Action onCancelHeroSkill) => Show(
        $"item_{booster.Config.BoosterIconId}_icon", LocalizationHelper.BoosterNameKey(booster.BoosterId), LocalizationHelper.BoosterDescriptionKey(booster.BoosterId),
        noValidTargets, onCancelHeroSkill);

    void Show(string icon, string name, string description, bool noValidTargets, Action onCancelHeroSkill)
    {
        _onCancelHeroSkill = onCancelHeroSkill;
        Object.SetActive(true);
        _icon.Sprite = _assets.Get<Sprite>(icon);
        _name.IDS = name;
        _description.IDS = description;
        _request.IDS = noValidTargets ? "battle.target.none" : "battle.target.choose";
    }

    public void Hide() => Object.SetActive(false);
}
