using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Battles.Teams;

/// <summary>An enemy as he will stand there, with his level.</summary>
public sealed class EnemyOnStage : Component
{
    /// <summary>From the ground to the name of the battle.</summary>
    const float MostHeight = 490;

    [SceneField] Figure _figure = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] Plaque _name = null!;
    [SceneField] Button _button = null!;
    [Inject] IAssets _assets = null!;

    public Action? Clicked { get; set; }

    public void Setup(CreatureDescription enemy)
    {
        if (_assets.Has(typeof(FigureData), enemy.AppearanceId)) _figure.Data = _assets.Get<FigureData>(enemy.AppearanceId);
        var size = enemy.Size == CreatureSize.NORMAL ? 1.15f : 1.4f;
        _figure.Rect.Scale = new(Math.Min(size, MostHeight / _figure.Bounds.Max.Y));
        (_level.Level, _level.TileColor) = (enemy.GetLevelToDisplay(), enemy.Color);
        _name.LabelIds = LocalizationHelper.CreatureName(enemy.CreatureConfigId);
    }

    protected override void Awake() => _button.Clicked += () => Clicked?.Invoke();
}
