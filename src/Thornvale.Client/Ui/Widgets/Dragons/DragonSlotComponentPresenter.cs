using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A dragon with its level, stars and skills. What the player does not have yet is grey.</summary>
public sealed class DragonSlotComponentPresenter : PanelBase<DragonSlot>
{
    [SceneField] LongPressButton _button = null!;
    [SceneField] Image _ground = null!;
    [SceneField] ImageFromBundle2 _portrait = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] DragonArrival _arrival = null!;
    [SceneField] DragonSkillIcon[] _skillIcons = [];
    [SceneField] SceneObject _skills = null!, _halo = null!, _check = null!, _lock = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];
    [SceneField] LessonPointer _lesson = null!;
    [Inject] IAssets _assets = null!;

    public bool Interactable { set => _button.Interactable = value; }

    protected override void BindModel()
    {
        DisposeOnUnbind(_button.Subscribe(Model.SelectAction));
        DisposeOnUnbind(_button.SubscribeLongPress(Model.ShowDetailsAction));
        var dragon = Model.DragonData;
        (_ground.Sprite, _ground.Grey, _portrait.Image.Grey) = (_grounds.For(dragon.Color), !dragon.Unlocked, !dragon.Unlocked);
        _portrait.Setup(AssetPaths.Avatar(DragonLook.Find(_assets, dragon)));
        (_level.Level, _level.TileColor, _stars.Count) = (dragon.Level, dragon.Color, dragon.Stars);
        _name.IDS = LocalizationHelper.DragonNameShort(dragon.DragonConfigId ?? "");
        foreach (var (index, icon) in _skillIcons.Index()) icon.Setup(dragon.SkillsData?.ElementAtOrDefault(index) ?? default);
        var waits = _arrival.Setup(dragon);
        foreach (var ability in (SceneObject[])[_level.Object, _stars.Object, _skills]) ability.SetActive(!waits);
        _halo.SetActive(Model.Selected);
        _check.SetActive(Model.Selected);
        _lock.SetActive(!dragon.Unlocked);
        Model.OnChange += RefreshHighlight;
        HighlightWhenPlaced().Forget();
    }

    protected override void UnbindModel()
    {
        Model.OnChange -= RefreshHighlight;
        _lesson.PointAt(null);
    }

    async Task HighlightWhenPlaced()
    {
        await Game.Loop.NextFrame(CancelOnUnbind());
        RefreshHighlight();
    }

    void RefreshHighlight() => _lesson.PointAt(Model.IsHighlighted ? Object : null, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER);
}
