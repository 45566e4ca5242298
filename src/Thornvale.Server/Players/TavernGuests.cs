namespace Thornvale.Server.Players;

/// <summary>Who sits in the tavern and has a mission to offer. With the pass there is another chair.</summary>
public sealed class TavernGuests(GameWorld world, Random random)
{
    const int PassDays = 7;

    DragonsTavernConfig Config => world.Config.DragonsTavernConfig;

    /// <summary>The highest one, if the world has fewer by now.</summary>
    public TavernLevelConfig LevelOf(int level) => Config.Levels.Last(config => config.AdventureLevel <= level);

    /// <summary>A pass begins at once, or lasts longer.</summary>
    public void WelcomePass(PlayerRequest player, int passes)
    {
        var tavern = player.Change(s => s.DragonsTavern);
        var begin = tavern.PassActive ? Math.Max(player.Now, tavern.PassExpireTimestamp) : player.Now;
        if (!tavern.PassActive) tavern.FreeRerollsLeftCount = Config.FreeRerollsFromDragonsTavernPass;
        (tavern.PassActive, tavern.PassExpireTimestamp) = (true, begin + (long)TimeSpan.FromDays(PassDays * passes).TotalSeconds);
        if (tavern.AdventureLevel > 0) FillSlots(player, tavern);
    }

    public void FillSlots(PlayerRequest player, DragonsTavern tavern)
    {
        var slots = tavern.MissionsSlots + (tavern.PassActive ? Config.BonusSlotsFromDragonsTavernPass : 0);
        while (tavern.Missions.Count < slots) Come(player, tavern, tavern.Missions.Count, ChooseMission(tavern));
    }

    public static void Come(PlayerRequest player, DragonsTavern tavern, int place, string missionId)
    {
        tavern.Missions.Insert(place, new() { Id = missionId });
        player.Notify(new DragonsTavernMissionNotificationDetails { Type = NotificationType.NEW_DRAGONS_TAVERN_MISSION, MissionId = missionId });
    }

    public static void Leave(PlayerRequest player, DragonsTavern tavern, TavernMission mission)
    {
        tavern.Missions.Remove(mission);
        player.Withdraw<DragonsTavernMissionNotificationDetails>(news => news.MissionId == mission.Id);
    }

    /// <summary>Who waits goes home at night, but for the first one.</summary>
    public static bool IsExchanged(TavernMission mission) => !mission.Active && mission.Id != TavernRules.FirstMission;

    /// <summary>Nobody hears the same story twice at a time.</summary>
    public string ChooseMission(DragonsTavern tavern)
    {
        var told = tavern.Missions.Select(mission => TavernRules.StoryOf(mission.Id)).Append(TavernRules.FirstMission).ToHashSet();
        var hardest = LevelOf(tavern.AdventureLevel).UnlockDifficulty;
        return random.GetItems([.. world.Config.DragonsTavernMissionsConfig
            .Where(mission => mission.Difficulty <= hardest && !told.Contains(TavernRules.StoryOf(mission.Id)))], 1)[0].Id;
    }
}
