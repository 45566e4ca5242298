using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Board.Attacks;

/// <summary>Whoever uses a skill crosses the screen with its name. Heroes come from the left, enemies from the right.</summary>
public sealed class SkillEnterAnimation : Component
{
    const float Enter = .2f, Rest = .45f, Leave = .15f, Way = 420;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] Image _band = null!, _portrait = null!;
    [SceneField] RectTransform _place = null!;
    [SceneField] LocalizableText _name = null!;
    [Inject] GameConfig _config = null!;
    [Inject] IAssets _assets = null!;

    public Sequence Play(SkillInvoker source)
    {
        var side = source.Team == BattleTeam.ENEMIES ? 1 : -1;
        return new Sequence()
            .Append(() => Show(source, side))
            .Append(_group.FadeTo(1, Enter))
            .Join(_place.MoveXTo(side * 300, Enter).From(side * (300 + Way)).Ease(Eases.OutCubic))
            .Interval(Rest)
            .Append(_group.FadeTo(0, Leave))
            .OnEnd(() => Object.SetActive(false));
    }

    void Show(SkillInvoker source, int side)
    {
        _group.Alpha = 0;
        Object.SetActive(true);
        _band.Sprite = _assets.Get<Sprite>(side < 0 ? "band_turn" : "band_foe");
        _portrait.Sprite = _assets.Get<Sprite>(AssetPaths.Avatar(source.GetAppearanceId()));
        _name.IDS = LocalizationHelper.SkillNameKey(_config.SkillsLevelsConfig.GetBaseLevelSkillId(source.Skill?.Config.SkillId ?? ""));
        _name.Rect.AnchoredPosition = new(-side * 110, 0);
    }
}
