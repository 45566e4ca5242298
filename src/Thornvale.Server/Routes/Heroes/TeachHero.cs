namespace Thornvale.Server.Routes.Heroes;

/// <summary>A hero learns from others, who retire, and from items. Or the player only wants to know what would come of it.</summary>
sealed class TeachHero(HeroRecords records, Farewells farewells, Purse purse) : Route<CreatureUpgradeMessage.Request, CreatureUpgradeMessage.Response>
{
    const int MostTeachers = 10;

    protected override CreatureUpgradeMessage.Response Handle(PlayerRequest player, CreatureUpgradeMessage.Request request)
    {
        var pupil = player.State.HeroCollection.GetItem(request.Id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var teachers = Farewells.Check(player, request.Creatures, pupil.Id);
        var items = request.Items.GroupBy(item => item.Name).ToDictionary(item => item.Key, item => item.Sum(unit => unit.Amount));
        if (items.Values.Any(amount => amount <= 0) || teachers.Length + items.Values.Sum() > MostTeachers)
            throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody has so many teachers.");
        var config = player.Config;
        if (pupil.Level >= config.AscensionMaxLevelConfig.GetMaxLevelForAscension(pupil.Ascension))
            throw new RequestRefused(ServerError.LIMIT_REACHED, "This hero has nothing more to learn now.");
        var taught = teachers.Sum(teacher =>
            config.CreatureBurnXpConfig.GetBurnXpForAscensionAndLevel(teacher.Ascension, teacher.Level, teacher.Color == pupil.Color));
        var experience = taught + items.Sum(item => item.Value * ExperienceOf(config, item.Key, pupil));
        var cost = teachers.Sum(teacher => Farewells.GetFee(player, teacher.Ascension)) + items.Values.Sum() * Farewells.GetFee(player, pupil.Ascension);
        if (request.PredictOnly) return new() { CoinCost = cost, Creature = records.Predict(player, pupil, hero => records.Learn(hero, experience)) };

        if (experience == 0) throw new RequestRefused(ServerError.BAD_REQUEST, "Nobody teaches here.");
        purse.Pay(player, "coin", cost);
        foreach (var (item, amount) in items) purse.Pay(player, item, amount);
        farewells.GiveUp(player, teachers);
        player.Did("teach_hero");
        return new() { CoinCost = cost, Creature = records.Learn(player, pupil.Id, experience) };
    }

    static int ExperienceOf(GameConfig config, string item, Creature pupil) => config.ExperienceConfig.GetConfigByName(item) is { } teacher
        ? teacher.Color == pupil.Color ? teacher.ExperienceSameColor : teacher.ExperienceDifferentColor
        : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody learns from this.");
}
