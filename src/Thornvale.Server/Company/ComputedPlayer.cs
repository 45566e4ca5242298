namespace Thornvale.Server.Company;

/// <summary>A player whom the server plays. He obeys the players' rules and is always the same: nothing of his is stored.</summary>
/// <param name="place">From 0, the weakest, to 1, the strongest.</param>
public sealed class ComputedPlayer(GameWorld world, int id, string name, string face, float place)
{
    /// <summary>Everybody knows by it that he is no person.</summary>
    public const string Tag = "computer";

    const int Heroes = 30, GearChoice = 3, LeastLevel = 1;
    /// <summary>How much lower each hero stands than the one before, behind the best five.</summary>
    const float Step = .02f;

    readonly Lazy<Gamestate> _state = new(() => Create(world, id, name, face, LevelAt(world.Company, place)));

    public int Id => id;
    public string Name => name;
    public Gender Gender => world.Company.Women.Contains(name) ? Gender.FEMALE : Gender.MALE;
    public int Level => (int)LevelAt(world.Company, place);

    /// <summary>What his place among all is worth in the arena.</summary>
    public int Points => (int)(LevelAt(world.Company, place) * world.Economy.Arena.PointsPerLevel);

    /// <summary>All that he has: thirty heroes with their gear, and dragons. To read only, and made when somebody first asks.</summary>
    public Gamestate State => _state.Value;

    /// <summary>The five heroes for whom he has done most.</summary>
    public Team BestTeam => State.Teams.Teams[0];

    static float LevelAt(CompanyPlan plan, float place) => plan.Levels.First + place * (plan.Levels.Last - plan.Levels.First);

    static Gamestate Create(GameWorld world, int id, string name, string face, float exactLevel)
    {
        var (random, level, state) = (new Random(id), (int)exactLevel, new Gamestate { HeroId = id });
        var growth = world.Company.Stages.FindLast(stage => stage.Level <= level) ?? new();
        var teams = new GrownTeams(world);
        foreach (var (index, hero) in Choose(world, random, growth).Index())
        {
            var heroLevel = Math.Max(LeastLevel, (int)(level * (1 - Step * Math.Max(0, index + 1 - Team.HERO_SLOTS))));
            var stars = Math.Max(CreatureBuilder.AscensionFor(heroLevel), hero.BaseAscension);
            var creature = world.Creatures.Build(hero.CreatureConfigId, index + 1, heroLevel, stars, CreatureBuilder.AscensionFor(heroLevel));
            teams.Grow(state, creature, growth.Growth, random, choice: index < Team.HERO_SLOTS ? GearChoice : 1);
            state.HeroCollection.SetItem(creature.Id, creature);
        }
        var dragons = world.Config.DragonsConfig;
        state.DragonCollection.SetItem(1, new(1, dragons[random.Next(dragons.Count)].DragonConfigId, Math.Max(1, level / 2)));

        // Not simply the strongest: among the weak, everybody would have the same ones.
        var best = state.HeroCollection.AllItems.OrderBy(hero => hero.Id).Take(Team.HERO_SLOTS).ToArray();
        var team = Team.Empty(Team.HERO_SLOTS, nameof(BattleType.HEX_MAP), dragonId: 1);
        (team.Heroes, team.Power) = ([.. best.Select(hero => hero.Id)], best.Sum(hero => hero.Power));
        state.Teams.SetTeams([team]);

        var commander = state.Commander;
        (commander.Nick, commander.Level, commander.Tags, commander.TeamPower, commander.AvatarId) = (name, level, [Tag], team.Power, 1);
        state.SpecialItems.ProfileAvatars.SetItem(1, Portraits.Paint(1, face, world.Config));
        state.ArenaPvpParticipantData.CurrentCycle.RankingPoints = (int)(exactLevel * world.Economy.Arena.PointsPerLevel);
        return state;
    }

    /// <summary>The best come first, as rare as they usually are by then. Whoever knows few has some of them twice, like everybody.</summary>
    static IEnumerable<CreatureConfig> Choose(GameWorld world, Random random, CompanyPlan.Stage stage)
    {
        var heroes = world.Config.CreaturesConfig.Creatures.Where(hero => hero.LeaderSkillConfigId.Length > 0).ToArray();
        random.Shuffle(heroes);
        var best = stage.Heroes.SelectMany(some => heroes.Where(hero => hero.Rarity == some.Key).Take(some.Value)).ToArray();
        random.Shuffle(best);
        var most = stage.Heroes.Keys.Max();
        CreatureConfig[] usual = [.. heroes.Where(hero => hero.Rarity < most)];
        return best.Concat(Enumerable.Range(0, Heroes - best.Length).Select(index => usual[index % usual.Length]));
    }
}
