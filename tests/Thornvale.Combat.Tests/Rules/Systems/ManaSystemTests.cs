namespace Thornvale.Combat.Tests.Rules;

public class ManaSystemTests
{
    readonly TestBattle _battle = new();

    [Theory]
    [InlineData(0, 20, 0, false, 20)]
    [InlineData(95, 20, 0, false, 100)]
    [InlineData(5, -20, 0, false, 0)]
    [InlineData(0, 20, 0.5f, false, 30)]
    [InlineData(50, -20, 0.5f, false, 20)]
    [InlineData(50, 20, 0, true, 50)]
    public void Skills_give_and_take_mana(int mana, int change, float modifier, bool blocked, int expected)
    {
        var hero = _battle.Hero();
        hero.Mana = mana;
        hero.ApplyManaModifier = modifier;
        hero.ManaGainBlocked = blocked;
        ManaSystem.ApplyManaFromSkill(hero, change, 1, _battle.Changes);
        Assert.Equal(expected, hero.Mana);
        Assert.Equal(expected - mana, _battle.Changes.ManaChanges.Sum(entry => entry.ChangeValue));
    }

    [Theory]
    [InlineData(0, 0.5f, 10)]
    [InlineData(-0.3f, 0.5f, 7)]
    [InlineData(-0.9f, 0.5f, 5)]
    public void Tile_mana_keeps_a_minimum(float modifier, float minimum, int expected)
    {
        var hero = _battle.Hero();
        hero.CollectTileManaModifier = modifier;
        Assert.Equal(expected, ManaSystem.CalculateManaValueFromCollectTile(hero, 10, minimum));
    }

    [Fact]
    public void Allies_of_one_colour_share_their_tiles()
    {
        var attacker = _battle.Hero(color: TileColor.BLUE);
        for (var i = 0; i < 3; i++)
            _battle.Hero(color: TileColor.RED);
        _battle.Hero(color: TileColor.NEUTRAL);
        _battle.Hero(color: TileColor.GREEN).ManaGainFactor = 0;
        _battle.Hero(color: TileColor.BLUE).ManaGainBlocked = true;
        var config = new BattlefieldConfig { PassiveManaGainFactor = 1, PassiveManaDiminishingFactor = 0.25f };
        ManaSystem.ApplyDiminishingManaPerCollectedTile(
            attacker, Tiles((TileColor.RED, 8), (TileColor.BLUE, 5), (TileColor.GREEN, 3), (TileColor.NEUTRAL, 9)), config, _battle.Changes);
        Assert.Equal([5, 6, 6, 6, 16, 0, 0], _battle.HeroTeam.AllCreatures().Select(hero => hero.Mana));
    }

    [Fact]
    public void A_dragon_with_a_skill_collects_two_mana_for_each_tile()
    {
        var dragon = new TeamCommander(new DragonData(), true);
        ManaSystem.CollectDragonManaFromTiles(dragon, Tiles((TileColor.RED, 3)), _battle.Changes);
        Assert.Equal(0, dragon.Mana);
        dragon.Skill = _battle.Skill(dragon, new Core.Model.Config.HealSkillConfig { Scope = Core.Model.Config.SkillScope.ATTACKER_ALL });
        ManaSystem.CollectDragonManaFromTiles(dragon, Tiles((TileColor.RED, 3), (TileColor.BLUE, 1)), _battle.Changes);
        Assert.Equal((8, 8), (dragon.Mana, Assert.Single(_battle.Changes.DragonManaChanges).Value));
    }

    static BoardAttackTiles Tiles(params (TileColor Color, int Count)[] counts)
    {
        var tiles = new BoardAttackTiles();
        foreach (var (color, count) in counts)
            tiles.ColorTiles[(int)color] = count;
        return tiles;
    }
}
