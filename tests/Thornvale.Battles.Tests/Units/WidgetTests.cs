using Thornvale.Battles.Effects.Skills;
using Thornvale.Battles.Units;
using Thornvale.Battles.Units.Icons;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Units;

public sealed class WidgetTests
{
    [Theory]
    [InlineData(DisplayMethodType.RAW, 2, 2, 2)]
    [InlineData(DisplayMethodType.COUNTDOWN, 0, 0, 4)]
    [InlineData(DisplayMethodType.COUNTDOWN, 2, 2, 2)]
    [InlineData(DisplayMethodType.COUNTDOWN, 5, 3, 1)]
    public void Counters_count_up_or_down_to_their_threshold(DisplayMethodType method, int counter, int progress, int shown) =>
        Assert.Equal((progress, shown), CounterattackPresenter.GetCounter(method, counter, max: 3));

    [Fact]
    public void The_next_to_act_stands_at_the_right_with_room_around()
    {
        var places = Enumerable.Range(0, 4).Select(index => CreatureTurnsQueuePresenter.PlaceOf(index, 4)).ToArray();
        Assert.Equal(0, places[^1]);
        Assert.True(places[0] - places[1] > places[1] - places[2]);
    }

    [Theory]
    [InlineData(0, .1f, 1)]
    [InlineData(1, .3f, .5f)]
    [InlineData(2, .9f, .5f)]
    public void Hits_beyond_the_listed_ones_go_on_at_the_last_pace(int hit, float delay, float shake)
    {
        var set =
            new SkillEffectPrefabsSet { Multihits = [new() { DelayHitTime = .1f, ShakeStrength = 1 }, new() { DelayHitTime = .3f, ShakeStrength = .5f }] };
        Assert.Equal((delay, shake), (set.GetMultihitDelayTime(hit), set.GetShakeStrength(hit)),
            (a, b) => MathF.Abs(a.Item1 - b.Item1) < .001f && a.Item2 == b.Item2);
    }
}
