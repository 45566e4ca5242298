using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Altar.Summoning.Heroes;

public sealed class HeroRecipePresenter : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!, _timer = null!;
    [SceneField] HeroKind _kind = null!;
    [SceneField] SceneObject _timerSection = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [SceneField] ActionButton _viewButton = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    HeroRecipe? _recipe;

    protected override void Awake()
    {
        _viewButton.Subscribe(() => _recipe!.Open());
        _clock.Tick += ShowTime;
    }

    protected override void OnDestroy() => _clock.Tick -= ShowTime;

    public void Show(HeroRecipe recipe)
    {
        _recipe = recipe;
        _icon.Setup(new RewardItem { Name = recipe.Hero.CreatureConfigId, Amount = 1 });
        _name.IDS = LocalizationHelper.CreatureName(recipe.Hero.CreatureConfigId);
        _kind.Setup(recipe.Hero.Rarity, recipe.Hero.Class);
        _news.Setup(recipe.IsNew);
        _viewButton.LabelIds = recipe.CanBeSummoned ? "scroll_screen.buttons.summon" : "scroll_screen.buttons.display_scroll_details";
        _timerSection.SetActive(recipe.EndTimestamp > 0);
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now)
    {
        if (_recipe is { EndTimestamp: > 0 }) _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, _recipe.EndTimestamp - now), 3)]);
    }
}
