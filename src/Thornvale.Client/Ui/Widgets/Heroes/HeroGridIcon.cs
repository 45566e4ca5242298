using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hero who can come. A click is the grid's business, and so is a long press.</summary>
public sealed class HeroGridIcon : Component
{
    [SceneField] SimpleHeroIcon _icon = null!;
    [SceneField] Image _frame = null!;
    [SceneField] SceneObject _halo = null!;
    [SceneField] LongPressButton _button = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _frames = null!;
    CreatureConfig? _hero;
    HeroGrid? _grid;

    protected override void Awake()
    {
        _button.Clicked += () => _grid?.Click(_hero!);
        _button.LongPressed += () => _grid?.LongPress(_hero!);
    }

    public void Show(CreatureConfig hero, HeroGrid grid)
    {
        (_hero, _grid) = (hero, grid);
        _icon.Setup(hero.AppearanceId, hero.BaseAscension, awake: 0);
        _frame.Sprite = _frames.For(hero.Rarity);
        _halo.SetActive(grid.Selected == hero.CreatureConfigId);
    }
}
