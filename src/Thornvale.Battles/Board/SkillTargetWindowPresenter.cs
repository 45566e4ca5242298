using Thornvale.Battles.Window;

namespace Thornvale.Battles.Board;

/// <summary>Asks for the target of a skill or booster. It covers the board, so that nobody swaps meanwhile.</summary>
public sealed class SkillTargetWindowPresenter : Component
{
    [SceneField] LocalizableText _name = null!, _description = null!, _request = null!;
    [SceneField] Image _icon = null!;
    [SceneField] Button _cancel = null!;
    [Inject] IAssets _assets = null!;
    [Inject] GameConfig _config = null!;
    PlayerSkillSelector? _selector;

    /// <summary>A lesson leaves no way back.</summary>
    public void AllowCancel(bool allowed) => _cancel.Object.SetActive(allowed);

    protected override void Awake() => _cancel.Clicked += () => _selector?.CancelSelection();

    /// <summary>It is there while somebody waits for a target.</summary>
    public void Refresh(PlayerSkillSelector selector)
    {
        _selector = selector;
        Object.SetActive(selector.ConfirmSelectionMode);
        if (selector.Invoker is Booster booster)
            Show(AssetPaths.ItemIcon(booster.Config.BoosterIconId), LocalizationHelper.BoosterNameKey(booster.BoosterId),
                LocalizationHelper.BoosterDescriptionKey(booster.BoosterId));
        else if (selector.Invoker?.Skill?.Config is { } skill)
            Show(skill.IconId, LocalizationHelper.SkillNameKey(_config.SkillsLevelsConfig.GetBaseLevelSkillId(skill.SkillId)),
                LocalizationHelper.SkillDescriptionKey(skill.SkillId));
        _request.IDS = selector.NoValidTargets ? "battle.target.none" : "battle.target.choose";
    }

    void Show(string icon, string name, string description) => (_icon.Sprite, _name.IDS, _description.IDS) = (_assets.Get<Sprite>(icon), name, description);
}
