using Thornvale.Client.Services.Dragons;
using Thornvale.Combat.Engine;

namespace Thornvale.Client.Services.Battles;

/// <summary>What the player brings into battles.</summary>
public sealed class PlayerRoster(Gamestate gamestate, GameConfig config, DragonsService dragons) : IPlayerRoster
{
    /// <summary>With all that his gear and his relic let him do.</summary>
    public Creature? GetHero(int heroId)
    {
        if (gamestate.HeroCollection.GetItem(heroId)?.Clone() is not { } hero) return null;
        hero.PassiveAbilities = hero.GetBattleAbilities(config);
        return hero;
    }

    public int GetItemAmount(string itemId) => gamestate.GameItems.GetAmount(itemId);
    public DragonData GetOwnedDragon(int dragonId) => dragons.GetOwnedDragon(dragonId);
    public DragonData BuildDragon(string dragonConfigId, int level) => dragons.BuildDragon(dragonConfigId, level);
}
