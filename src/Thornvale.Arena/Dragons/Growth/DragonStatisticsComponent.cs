namespace Thornvale.Arena.Dragons;

/// <summary>What a dragon can do. A click shows the next level beside it.</summary>
public sealed class DragonStatisticsComponent : Component
{
    /// <summary>Until the column of the next level is shown, the values stand in its place.</summary>
    const float Width = 600, NextColumn = 202;

    [SceneField] Button _statsPanelButton = null!;
    [SceneField] SignButton _iButton = null!;
    [SceneField] LocalizableText _levelLabel = null!, _nextLevelLabel = null!;
    [SceneField] DragonStats _stats = null!;
    [SceneField] DragonSkillComponent[] _dragonSkillComponents = [];
    DragonData _now, _next;
    bool _statsPeekActive;

    protected override void Awake() => _statsPanelButton.Clicked += ToggleNextLevelStats;

    public IDisposable Subscribe(Action information, Action<DragonData.SkillData> skill) =>
        new DisposableGroup([_iButton.Subscribe(information), .. _dragonSkillComponents.Select(view => view.Subscribe(skill))]);

    public void Setup(DragonData now, DragonData next)
    {
        (_now, _next) = (now, next);
        _levelLabel.SetIdsWithParams("dragons.level", $"{now.Level}");
        _nextLevelLabel.SetIdsWithParams("dragons.level", $"{next.Level}");
        foreach (var (index, view) in _dragonSkillComponents.Index()) view.Setup(now.SkillsData?.ElementAtOrDefault(index) ?? default);
        Refresh();
    }

    public void Clear() => _statsPeekActive = false;

    void ToggleNextLevelStats()
    {
        _statsPeekActive = !_statsPeekActive;
        Refresh();
    }

    void Refresh()
    {
        var peek = _statsPeekActive && _next.Level > _now.Level;
        _nextLevelLabel.Object.SetActive(peek);
        _stats.Setup(_now, peek ? _next : _now);
        _stats.Rect.SizeDelta = _stats.Rect.SizeDelta with { X = peek ? Width : Width + NextColumn };
    }
}
