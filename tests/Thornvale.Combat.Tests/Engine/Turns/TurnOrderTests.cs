namespace Thornvale.Combat.Tests.Engine;

public class TurnOrderTests
{
    readonly Arena _arena = new();

    int[] Preview(Distribution distribution, int[] heroes, int[] enemies, int passedTurns = 0)
    {
        _arena.Parameters.AttackSpeedDistribution = distribution;
        var battle = _arena.Start(
            Array.ConvertAll(heroes, speed => _arena.Hero(speed, 100000)), Array.ConvertAll(enemies, speed => _arena.Enemy(speed, 100000)));
        var queue = battle.StepTo<WaveStarted>().CreatureQueue;
        for (var turn = 0; turn < passedTurns; turn++)
            battle.StepTo<EndTurnAction>();
        if (passedTurns > 0)
            queue = battle.StepTo<StartTurnAction>().CreatureQueue;
        return [.. queue.NextCreatures.Select(creature => creature.Id)];
    }

    [Theory]
    [InlineData(Distribution.RAW_SPEED_GAIN, new[] { 20, 10, 10 }, new[] { 1 }, new[] { 1, 1, 2, 3, 1, 1 })]
    [InlineData(Distribution.RAW_SPEED_GAIN, new[] { 10 }, new[] { 10 }, new[] { 1, -1, 1, -1, 1, -1 })]
    [InlineData(Distribution.RAW_SPEED_GAIN, new[] { 0, 0 }, new[] { 0 }, new[] { 1, 1, 1, 1, 1, 1 })]
    [InlineData(Distribution.RAW_SPEED_GAIN, new[] { 0, 5 }, new[] { 0 }, new[] { 2, 2, 2, 2, 2, 2 })]
    [InlineData(Distribution.TURN_BASED, new[] { 10, 30, 10 }, new[] { 10, 20 }, new[] { 2, -2, 1, 3, -1, 2 })]
    public void The_fastest_acts_first(Distribution distribution, int[] heroes, int[] enemies, int[] expected) =>
        Assert.Equal(expected, Preview(distribution, heroes, enemies));

    [Fact]
    public void A_handicap_makes_enemies_twice_as_fast_after_the_first_turn() =>
        Assert.Equal([-1, -1, 1, -1, -1, 1], Preview(Distribution.SPEED_GAIN_WITH_HANDICAP, [10], [10], 1));

    [Theory]
    [InlineData(Distribution.RAW_SPEED_GAIN)]
    [InlineData(Distribution.TURN_BASED)]
    public void Who_acts_stays_first_when_a_new_wave_begins(Distribution distribution)
    {
        _arena.Parameters.AttackSpeedDistribution = distribution;
        var battle = _arena.Start([_arena.Hero(100), _arena.Hero(90)], [_arena.Enemy()], [_arena.Enemy()]);
        battle.StepTo<StartTurnAction>(turn => turn.Attacker.Id == 2);
        battle.ProcessDebugRequest(new KillTeamDebugRequest(BattleTeam.ENEMIES, 0));
        Assert.Equal([2, 1], battle.StepTo<WaveStarted>().CreatureQueue.NextCreatures.Take(2).Select(creature => creature.Id));
    }
}
