using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Contracts.Battles;

/// <summary>The windows that tell all about somebody in a running battle.</summary>
public interface IBattleDetails
{
    Task OpenBattleCreatureWindow(CreatureBattleState creature, BattleType battleType);
    Task OpenDragonWindow(DragonData dragon);
}
