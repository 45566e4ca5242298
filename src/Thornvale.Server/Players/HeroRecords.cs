namespace Thornvale.Server.Players;

/// <summary>
/// The records of players' heroes. Whatever changes a hero goes through here, so that his statistics, skills and power always fit to his level, his gear
/// and all else.
/// </summary>
public sealed class HeroRecords(GameWorld world)
{
    const int Strongest = 5;

    /// <summary>Changes a hero, and everything that follows from it: <c>heroes.Change(player, id, hero => hero.Ascension++)</c>.</summary>
    public Creature Change(PlayerRequest player, int heroId, Action<Creature> change)
    {
        var hero = player.ChangeItem(s => s.HeroCollection, heroId);
        var (level, ascension, awakening, skills) = (hero.Level, hero.Ascension, hero.Awakening, hero.SkillLevel + hero.PassiveSkillLevel);
        change(hero);
        player.Did("level_up_hero", hero.Level - level);
        player.Did("ascend_hero", hero.Ascension - ascension, hero);
        player.Did("awake_hero", hero.Awakening - awakening);
        player.Did("level_up_skill", hero.SkillLevel + hero.PassiveSkillLevel - skills);
        Complete(player.State, hero);
        RenewTeams(player);
        return hero;
    }

    /// <summary>The hero as the change would make him. Nothing is stored.</summary>
    public Creature Predict(PlayerRequest player, Creature hero, Action<Creature> change)
    {
        var copy = hero.Clone();
        change(copy);
        Complete(player.State, copy);
        return copy;
    }

    /// <summary>After a change of something that strengthens many heroes.</summary>
    public void RenewAll(PlayerRequest player, Func<Creature, bool>? which = null)
    {
        foreach (var hero in player.State.HeroCollection.AllItems.Where(which ?? (_ => true)))
            Complete(player.State, player.ChangeItem(s => s.HeroCollection, hero.Id));
        RenewTeams(player);
    }

    /// <summary>Whether there is a place for one more hero among those who can fight.</summary>
    public bool HasRoom(PlayerRequest player) => player.State.HeroCollection.GetCreatures(0).Count() < player.State.GetHeroCapacity(0);

    /// <summary>A new hero joins the player.</summary>
    public Creature Add(PlayerRequest player, string configId)
    {
        var ascension = world.Config.CreaturesConfig.GetCreatureConfig(configId)?.BaseAscension ?? 1;
        var hero = player.AddItem(s => s.HeroCollection, id => world.Creatures.Build(configId, id, level: 1, ascension));
        Portraits.Add(player, hero);
        Complete(player.State, hero);
        RenewTeams(player);
        return hero;
    }

    /// <summary>Raises the hero as far as his experience and his ascension allow. What he can't use is lost.</summary>
    public Creature Learn(PlayerRequest player, int heroId, int experience)
    {
        var before = player.State.HeroCollection.GetItem(heroId)?.Level;
        var hero = Change(player, heroId, hero => Learn(hero, experience));
        if (hero.Level > before && hero.Level >= world.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension)
            && hero.Ascension < world.Config.AscensionMaxLevelConfig.GetMaxAscension())
            player.Notify(new AscensionHeroNotificationDetails { Type = NotificationType.ASCENSION_HERO, HeroId = heroId });
        return hero;
    }

    /// <summary>For a hero who is predicted or changed in other ways, too.</summary>
    public void Learn(Creature hero, int experience)
    {
        var highest = world.Config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension);
        hero.Experience += experience;
        while (hero.Level < highest && world.Config.CreatureUpgradeCostsConfig.GetUpgradeCost(hero.Ascension, hero.Level) is > 0 and var cost &&
            hero.Experience >= cost)
        {
            hero.Experience -= cost;
            hero.Level++;
        }
        if (hero.Level >= highest) hero.Experience = 0;
    }

    /// <summary>Works out what follows from all that a hero is, wears and has learnt. One whom the world does not know any more stays as he is.</summary>
    public void Complete(Gamestate state, Creature hero)
    {
        if (world.Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) == null) return;
        hero.EquipmentStats = hero.CrystaliumStats = hero.AwakeningStats = hero.SkillTreeStats = new();
        hero.MainSkillTreeId = SkillTreeReader.MainId;
        world.Creatures.SetOwnValues(hero); // all bonuses below are shares of these

        var worn = hero.Equipment.GetEquippedGearCollection().Select(state.GearCollection.GetItem).OfType<Gear>().ToArray();
        hero.ActiveSets = [.. HeroBonuses.ActiveSets(worn, world.Config.GearSetConfig).Select(set => set.SetConfigId)];
        var equipment = hero.Sum(HeroBonuses.OfGear(worn, world.Config.GearSetConfig)).ToStats();
        var crystalium = hero.Sum(HeroBonuses.OfCrystalium(state.PvpCrystalium, hero.Color, world.Config.PvpCrystaliumConfig)).ToStats();
        var awakening = hero.Sum(GetAwakening(hero.Awakening)).ToStats();
        var skillTree = hero.Sum(HeroBonuses.OfSkillTrees(hero.SkillTrees, world.SkillTrees)).ToStats();
        (hero.EquipmentStats, hero.CrystaliumStats, hero.AwakeningStats, hero.SkillTreeStats) = (equipment, crystalium, awakening, skillTree);
        foreach (var bonus in (Stats[])[equipment, crystalium, awakening, skillTree]) hero.Add(bonus);
        hero.StartHealth = hero.Health;
        hero.Power = CreatureBuilder.PowerOf(hero);
    }

    /// <summary>What so many awakenings give.</summary>
    public IEnumerable<StatisticsModification> GetAwakening(int steps) => world.Economy.Awakening.Select(bonus =>
        new StatisticsModification { ModificationType = ModificationType.FACTOR, Statistics = bonus.Key, Value = bonus.Value * steps });

    /// <summary>Teams are as strong as their heroes.</summary>
    static void RenewTeams(PlayerRequest player)
    {
        var heroes = player.State.HeroCollection;
        foreach (var team in player.State.Teams)
        {
            var power = heroes.GetCreaturesWithIds(team.Heroes).Sum(hero => hero.Power);
            if (power == team.Power) continue;
            player.Change(nameof(Gamestate.Teams));
            team.Power = power;
        }
        var strongest = heroes.AllItems.Select(hero => hero.Power).OrderDescending().Take(Strongest).Sum();
        if (player.State.Commander.TeamPower != strongest) player.Change(s => s.Commander).TeamPower = strongest;
    }
}
