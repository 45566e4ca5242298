using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The signs of a hero's class and faction on his card, for those who look for one.</summary>
public sealed class CardKind : Component
{
    [SceneField] ImageFromBundle2 _class = null!, _faction = null!;
    [Inject] GameConfig _config = null!;

    public void Setup(Creature hero)
    {
        _class.Setup(FilterLook.Of(hero.Class).Picture);
        _faction.Setup(_config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) is { } kind ? FilterLook.Of(kind.Faction).Picture : null);
    }
}
