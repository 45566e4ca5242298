/*
 * Checks the arithmetic and targeting rules of BoardAttackHelper: how colours combine into a
 * power, how damage scales, and whom a creature may attack. Each test builds its creatures through
 * a TestBattle and sets only the properties that its rule depends on.
 */
using Thornvale.Combat.Tests.Rules;
using static Thornvale.Core.Model.Battle.TileColor;

namespace Thornvale.Combat.Tests.Engine;

public class BoardAttackHelperTests
{
    static readonly BattlefieldConfig Config = new()
    {
        DamagePerComboLevel = 0.1f,
        StrongTileColorFactor = 0.5f,
        VeryStrongTileColorFactor = 1,
        WeakTileColorFactor = -0.5f,
        VeryWeakTileColorFactor = -0.75f,
        TileAttackFactor = 2.29f,
        TileAttackHeroFactor = 1.145f,
        TileAttackBaseHeroFactor = 1.145f,
        AttackAscensionFactor = 5,
        AttackAscensionBlocksScaleFactor = 1.145f,
        TileBaseDamage = 1,
        TileBaseDamagePower = 1,
    };

    /// <summary>
    /// xUnit creates a new instance of the class for each case, so no creatures carry over.
    /// </summary>
    readonly TestBattle _battle = new();

    /// <summary>
    /// The rows fit a sum of steps for tile, attacker and mod. Against green, a red attacker makes
    /// up for a weak blue tile and gives NORMAL. The sum is capped at both ends: a mod of 1 can't
    /// raise VERY_STRONG, and three steps down still give VERY_WEAK.
    /// </summary>
    [Theory]
    [InlineData(RED, GREEN, GREEN, 0, HealthChangePower.STRONG)]
    [InlineData(RED, RED, GREEN, 0, HealthChangePower.VERY_STRONG)]
    [InlineData(RED, RED, GREEN, 1, HealthChangePower.VERY_STRONG)]
    [InlineData(BLUE, RED, GREEN, 0, HealthChangePower.NORMAL)]
    [InlineData(YELLOW, NEUTRAL, YELLOW, 0, HealthChangePower.WEAK)]
    [InlineData(YELLOW, NEUTRAL, PURPLE, 0, HealthChangePower.STRONG)]
    [InlineData(YELLOW, YELLOW, YELLOW, -1, HealthChangePower.VERY_WEAK)]
    public void The_colours_of_tiles_and_creatures_add_up(TileColor tile, TileColor attacker, TileColor target, int mod, HealthChangePower expected)
    {
        var hero = _battle.Hero(color: attacker);
        hero.AttackTileMod = mod;
        Assert.Equal(expected, BoardAttackHelper.Classify(hero, _battle.Enemy(color: target), tile));
    }

    /// <summary>
    /// The first three rows fit 200 per tile. Combo 3 adds two levels of 0.1, so 600 becomes 720;
    /// combo 0 takes nothing away, and the critical factor of 1 doubles 1600 to 3200.
    /// </summary>
    [Theory]
    [InlineData(false, 3, 1, false, 600, false)]
    [InlineData(false, 3, 3, false, 720, false)]
    [InlineData(false, 8, 0, true, 3200, true)]
    [InlineData(true, 1, 1, false, 290, false)]
    public void A_strike_grows_with_its_tiles_and_the_combo(bool heroFormula, int tiles, int combo, bool critical, int expected, bool powerAttack)
    {
        var hero = _battle.Hero(change: creature => (creature.Level, creature.Ascension) = (60, 4));
        hero.CriticalDamageFactor = 1;
        // The flag on the attacker's team selects the formula, so the last row isn't comparable
        // with the others.
        _battle.HeroTeam.IsMonstersTeam = !heroFormula;
        var strike = BoardAttackHelper.CalculateDamage(hero, _battle.Enemy(), RED, tiles, combo, critical, new BoardAttackMod(), Config);
        Assert.Equal((expected, powerAttack, RED), (strike.Damage, strike.PowerAttack, strike.Color));
    }

    [Fact]
    public void Provoking_and_taunting_draw_attacks()
    {
        // The steps build on each other and can't be reordered. Provoking beats taunting while the
        // provoker lives, and its death brings the taunt back. A hero that ignores both may attack
        // every living enemy, which leaves out the first.
        var hero = _battle.Hero();
        var (first, second, taunting) = (_battle.Enemy(), _battle.Enemy(), _battle.Enemy());
        taunting.Taunt = true;
        Assert.Equal([taunting], BoardAttackHelper.GetAllowedTargets(hero, _battle.EnemyTeam));
        hero.ProvokedBy = first;
        Assert.Equal([first], BoardAttackHelper.GetAllowedTargets(hero, _battle.EnemyTeam));
        first.Alive = false;
        Assert.Equal([taunting], BoardAttackHelper.GetAllowedTargets(hero, _battle.EnemyTeam));
        hero.IgnoreTauntAndProvoke = true;
        Assert.Equal([second, taunting], BoardAttackHelper.GetAllowedTargets(hero, _battle.EnemyTeam));
    }
}
