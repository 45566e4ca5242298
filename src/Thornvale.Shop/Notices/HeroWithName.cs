namespace Thornvale.Shop.Notices;

public sealed class HeroWithName : Component
{
    [SceneField] SimpleHeroIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;

    public void Setup(CreatureConfig hero, Func<Task> clicked)
    {
        _icon.Setup(hero.AppearanceId, hero.BaseAscension, awake: 0, () => Game.Actions.Run(this, clicked));
        _name.IDS = LocalizationHelper.CreatureName(hero.CreatureConfigId);
    }
}
