using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Teams;

/// <summary>An enemy as he will stand there, with his level.</summary>
public sealed class EnemyOnStage : Component
{
    [SceneField] Figure _figure = null!;
    [SceneField] LevelBadge _level = null!;
    [SceneField] Plaque _name = null!;
    [SceneField] Button _button = null!;
    [Inject] IAssets _assets = null!;

    public Action? Clicked { get; set; }

    public void Setup(CreatureDescription enemy)
    {
        if (_assets.Has(typeof(FigureData), enemy.AppearanceId)) _figure.Data = _assets.Get<FigureData>(enemy.AppearanceId);
        _figure.Rect.Scale = new(enemy.Size == CreatureSize.NORMAL ? 1.15f : 1.4f);
        (_level.Level, _level.TileColor) = (enemy.GetLevelToDisplay(), enemy.Color);
        _name.LabelIds = LocalizationHelper.CreatureName(enemy.CreatureConfigId);
    }

    protected override void Awake() => _button.Clicked += () => Clicked?.Invoke();
}
