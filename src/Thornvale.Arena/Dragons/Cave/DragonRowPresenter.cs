namespace Thornvale.Arena.Dragons;

/// <summary>A dragon looks out of his cave. Of one whom the player does not have, only the eyes are awake.</summary>
public sealed class DragonRowPresenter : PanelBase<DragonSlot>
{
    /// <summary>Where a grown dragon stands, below the edge.</summary>
    const float Floor = -426;

    [SceneField] LongPressButton _button = null!;
    [SceneField] Image _ground = null!, _line = null!;
    [SceneField] Figure _figure = null!;
    /// <summary>The same dragon again, seen through the holes of the dark.</summary>
    [SceneField] Figure[] _eyes = [];
    [SceneField] LevelBadge _level = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Text _nameText = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] DragonArrival _arrival = null!;
    [SceneField] DragonSkillIcon[] _skillIcons = [];
    [SceneField] SceneObject _dark = null!, _lock = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _grounds = [];
    [SceneField] LessonPointer _lesson = null!;
    [Inject] IAssets _assets = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_button.Subscribe(Model.SelectAction));
        DisposeOnUnbind(_button.SubscribeLongPress(Model.ShowDetailsAction));
        var dragon = Model.DragonData;
        var own = dragon.Unlocked;
        (_ground.Sprite, _ground.Grey, _line.Color) = (_grounds.For(dragon.Color), !own, own ? Palette.Text : Palette.TextOff);
        ShowDragon(dragon);
        (_level.Level, _level.TileColor, _stars.Count) = (dragon.Level, dragon.Color, dragon.Stars);
        _name.IDS = LocalizationHelper.DragonNameShort(dragon.DragonConfigId ?? "");
        _nameText.Color = own ? Palette.Text : Palette.TextSoft;
        _arrival.Setup(dragon);
        foreach (var (index, icon) in _skillIcons.Index()) icon.Setup(Skill(dragon, index));
        foreach (var shown in (SceneObject[])[_level.Object, _stars.Object]) shown.SetActive(own);
        foreach (var shown in (SceneObject[])[_dark, _lock]) shown.SetActive(!own);
        Follow(Model, RefreshHighlight);
    }

    /// <summary>The smallest ones stand on something, so that they can look out, too.</summary>
    void ShowDragon(in DragonData dragon)
    {
        var grown = _assets.Get<FigureData>(dragon.AppearanceId ?? "");
        foreach (var eye in _eyes) eye.Data = dragon.Unlocked ? null : grown;
        _figure.Data = grown;
        var tall = _figure.Bounds.H;
        if (dragon.Unlocked) _figure.Data = _assets.Get<FigureData>(DragonLook.Find(_assets, dragon));
        _figure.Rect.AnchoredPosition = _figure.Rect.AnchoredPosition with { Y = Floor + (tall - _figure.Bounds.H) * _figure.Rect.Scale.Y };
    }

    /// <summary>A dragon that sleeps can do nothing yet.</summary>
    static DragonData.SkillData Skill(DragonData dragon, int index)
    {
        var skill = dragon.SkillsData?.ElementAtOrDefault(index) ?? default;
        return skill with { Unlocked = skill.Unlocked && dragon.Unlocked };
    }

    protected override void UnbindModel() => _lesson.PointAt(null);

    void RefreshHighlight() => _lesson.PointAt(Model.IsHighlighted ? Object : null, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER);
}
