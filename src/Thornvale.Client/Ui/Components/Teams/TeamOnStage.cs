using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Components;

/// <summary>A team where it waits for its attackers, and its dragon behind it.</summary>
public sealed class TeamOnStage : Component
{
    /// <summary>Between one and the next.</summary>
    const float Gap = .08f;

    [SceneField] BattleBackground _place = null!;
    [SceneField] List<DefenseSlotPresenter> _heroes = null!;
    [SceneField] DefenseSlotPresenter _dragon = null!;
    [Inject] IAssets _assets = null!;

    /// <summary>With the number of his place.</summary>
    public Action<int>? HeroClicked { get; set; }
    public Action<int>? HeroLongPressed { get; set; }
    public Action? DragonClicked { get; set; }
    public Action? DragonLongPressed { get; set; }

    /// <param name="appearances">By place.</param>
    public void Show(string background, IReadOnlyList<string?> appearances, DragonData dragon)
    {
        _place.Setup(background);
        foreach (var (slot, hero) in _heroes.Index())
        {
            hero.Object.SetActive(slot < appearances.Count);
            hero.Refresh(appearances.ElementAtOrDefault(slot), slot * Gap);
        }
        _dragon.Refresh(dragon.Invalid ? null : DragonLook.Find(_assets, dragon), _heroes.Count * Gap);
    }

    protected override void Awake()
    {
        foreach (var (slot, hero) in _heroes.Index()) (hero.Clicked, hero.LongPressed) = (() => HeroClicked?.Invoke(slot), () => HeroLongPressed?.Invoke(slot));
        (_dragon.Clicked, _dragon.LongPressed) = (() => DragonClicked?.Invoke(), () => DragonLongPressed?.Invoke());
    }
}
