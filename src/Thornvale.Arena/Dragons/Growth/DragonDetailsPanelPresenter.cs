namespace Thornvale.Arena.Dragons;

public sealed class DragonDetailsPanelPresenter : PanelBase<DragonDetailsPanel>
{
    [SceneField] Image _ground = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] DragonLevelBarComponent _levelBar = null!;
    [SceneField] LocalizableText _name = null!, _subname = null!;
    [SceneField] DragonStatisticsComponent _statistics = null!;
    [SceneField] NextLevelUpComponent _nextLevelUp = null!;
    [SceneField] LessonPointer _lesson = null!;
    [SceneField] TileColorColorSet _colors = null!;
    [Inject] IAssets _assets = null!;
    [Inject] SoundsManager _sounds = null!;

    protected override void BindModel()
    {
        _sounds.PlayMusic(Music.DragonsCave);
        var id = Model.Dragon.DragonConfigId;
        (_name.IDS, _subname.IDS, _ground.Color) = ($"cave.{id}.name", $"cave.{id}.type", _colors.GetColor(Model.Dragon.Color));
        DisposeOnUnbind(_statistics.Subscribe(Model.StatITapped, Model.SkillTapped));
        DisposeOnUnbind(_nextLevelUp.Subscribe(Model.CostTapped));
        _levelBar.Clear();
        _nextLevelUp.Clear();
        Model.OnLevelUp += Enjoy;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Model.OnLevelUp -= Enjoy;
        _statistics.Clear();
        _lesson.PointAt(null);
    }

    void Refresh()
    {
        var dragon = Model.Dragon;
        var look = _assets.Get<FigureData>(DragonLook.Find(_assets, dragon));
        if (_figure.Data != look) _figure.Data = look;
        _stars.Count = dragon.Stars;
        _levelBar.Setup(dragon.Color, dragon.Level, Model.MinimumProgressBarLevel, Model.MaximumProgressBarLevel, Model.MaxLevelReached);
        _statistics.Setup(dragon, Model.NextLevel);
        _nextLevelUp.Setup(dragon.Level, Model.ItemsCostOfLevelUp);
        var explained = Model.HighlightDetails ? _statistics.Object : null;
        _lesson.PointAt(explained, beside: explained);
    }

    void Enjoy()
    {
        _figure.Play("skill");
        _figure.Queue("idle", loop: true);
        _sounds.PlayDragonsCaveSound();
    }
}
