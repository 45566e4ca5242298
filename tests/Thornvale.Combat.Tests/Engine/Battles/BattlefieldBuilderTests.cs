namespace Thornvale.Combat.Tests.Engine;

public class BattlefieldBuilderTests
{
    readonly Arena _arena = new();

    BattlefieldBuilder Create(BattleType battleType = BattleType.HEX_MAP) =>
        new BattlefieldFactory(_arena.Config, _arena).Create().Configure(battleType, _arena.Parameters);

    [Fact]
    public void A_saved_team_brings_what_the_player_still_has()
    {
        _arena.Skill(new HealSkillConfig { SkillId = "heal", Type = SkillType.HEAL, Scope = SkillScope.ATTACKER_ALL });
        foreach (var booster in (string[])["potion", "rare_potion"])
            _arena.Config.BoostersConfig.Boosters.Add(new BoosterConfig { BoosterConfigId = booster, SkillConfigId = "heal", MaxAmount = 5 });
        _arena.OwnedHeroes[1] = _arena.Hero();
        _arena.OwnedHeroes[2] = _arena.Hero();
        var team = new Team { Heroes = [1, 99, -1, 2], LeaderSlot = 3, Boosters = ["potion", "", "rare_potion", "unknown"] };

        var battle = Create().WithHeroes(team, []).WithEnemies([[_arena.Enemy()]], []).BuildAndSetup([], false);

        Assert.Equal([1, null, null, 2], battle.HeroTeam.AllCreaturesSlots().Select(hero => hero?.Id));
        Assert.Equal(2, battle.HeroTeam.Leader?.Id);
        Assert.Equal(("potion", 5), (Assert.Single(battle.HeroTeam.Boosters).BoosterId, battle.HeroTeam.Boosters[0].Charges));
        Assert.Null(battle.HeroTeam.Dragon);
        Assert.True(battle.EnemyTeam.IsMonstersTeam);
    }

    [Fact]
    public void Rules_reach_all_waves_of_their_side_and_the_last_turn_limit_counts()
    {
        var passive = _arena.Passive(new PassiveAbilityConfig { Category = "life_steal" });
        BattleSpecialRule[] rules =
        [
            new() { Type = BattleRuleType.TURN_LIMIT, Value = 30 },
            new() { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = passive },
            new() { Type = BattleRuleType.TURN_LIMIT, Value = 20 },
        ];
        var battle = Create(BattleType.PVP_OFFENSE)
            .WithHeroes([_arena.Hero()], -1, [])
            .WithEnemies([[_arena.Enemy()], [_arena.Enemy(), _arena.Enemy()]], rules)
            .BuildAndSetup(rules, false);

        Assert.Equal(20, battle.GetTurnLimit());
        Assert.All(battle.EnemyTeam.Waves.SelectMany(wave => wave), enemy => Assert.Single(enemy!.PassiveEffects));
        Assert.Empty(battle.HeroTeam.AllCreatures()[0].PassiveEffects);
        Assert.Null(battle.HeroTeam.Leader);
        Assert.False(battle.EnemyTeam.IsMonstersTeam);
    }
}
