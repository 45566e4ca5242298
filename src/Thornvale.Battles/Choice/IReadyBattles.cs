using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Choice;

/// <summary>Battles that can begin at once, with a team that is ready for them.</summary>
public interface IReadyBattles
{
    IReadOnlyList<ReadyBattle> All { get; }
    IBattlefield Create(ReadyBattle battle);
}

/// <param name="Group">The key of the group's name.</param>
/// <param name="Name">The key of the battle's name.</param>
/// <param name="Icon">The appearance of the one who waits there.</param>
public sealed record ReadyBattle(string Group, string Name, string Icon, BattleConfig Config)
{
    /// <summary>Of the strongest enemy.</summary>
    public int Level => Config.Waves.SelectMany(wave => wave.Enemies).Max(enemy => enemy.Level);
    public bool IsTitan => Config.BattleType == BattleType.TITAN;
}
