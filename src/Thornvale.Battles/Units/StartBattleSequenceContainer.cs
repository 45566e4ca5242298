using Thornvale.Battles.Board;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

/// <summary>How battles begin, by id. An unknown id gives the usual beginning.</summary>
public sealed class StartBattleSequenceContainer
{
    readonly StartBattleSequence _default = new();

    public StartBattleSequence Get(string id) => _default;
}

/// <summary>The board comes, then everybody appears.</summary>
public sealed class StartBattleSequence
{
    public Sequence StartBattle(BattlefieldBoard board, CreaturePresentersManager creatures, Action spawnBegan) => new Sequence()
        .Append(spawnBegan)
        .Append(board.SpawnBoard(1, .3f, new(.04f, .03f), .12f, .08f))
        .Insert(.2f, creatures.SpawnCreatures(BattleTeam.ENEMIES, "start"))
        .Insert(.35f, creatures.SpawnCreatures(BattleTeam.HEROES, "start"));
}
