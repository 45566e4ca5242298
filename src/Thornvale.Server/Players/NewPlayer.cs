using Thornvale.Server.Lessons;

namespace Thornvale.Server.Players;

/// <summary>What a player has when he comes to the vale.</summary>
public sealed class NewPlayer(GameWorld world, Prizes prizes, PlayerLevels levels, GameClock clock, FirstHour lessons, ServerOptions options)
{
    /// <summary>The heroes and items of those who don't go through the lessons, as the configuration names them.</summary>
    const string Gifts = "new_player";

    /// <summary>Lessons that would wait for him otherwise.</summary>
    static readonly ContentType[] Explained =
        [ContentType.DUNGEONS, ContentType.AWAKENING, ContentType.TAVERN, ContentType.DRAGONS, ContentType.CHALLENGES, ContentType.PATH_OF_DESTINY];

    /// <summary>The same for battles that teach.</summary>
    static readonly string[] ExplainedPlaces = ["silverhorn_5_3", "silverhorn_5_4"];

    /// <summary>All that is stored of him.</summary>
    public IEnumerable<KeyValuePair<string, string?>> Create(int id)
    {
        var player = new Player(id, new Gamestate { HeroId = id }, new PlayerMemory(new Dictionary<string, string>()));
        var request = new PlayerRequest(player, world.Config, clock.Now);
        request.FirstDay(clock);
        var state = player.State;
        state.Commander.Nick = GivenNames.First(id);
        state.Commander.Level = 1;
        state.Commander.ExperienceNeeded = levels.ExperienceFor(prestige: 0, level: 1);
        state.Commander.UnlockedDifficulties.Add(Difficulty.NORMAL);

        var room = world.Economy.Room;
        state.HeroCollection.StorageCapacity = [room.Heroes, room.Storage];
        state.GearCollection.Capacity = room.Gear;
        state.RelicsCollection.Capacity = room.Relics;
        state.InboxRewardsCollection.Capacity = room.Inbox;
        if (options.Lessons) lessons.Schedule(request);
        else BeginBehindLessons(request);
        return PlayerStore.Rows(player, [.. Player.Parts.Keys.Select(part => new PartChange(part))], request.Remembered);
    }

    void BeginBehindLessons(PlayerRequest player)
    {
        var state = player.State;
        prizes.Give(player, world.Config.NamedRewardsConfig.GetValueOrDefault(Gifts)?.Rewards ?? [], announce: false);
        foreach (var notice in state.NotificationCollection.AllItems.Where(notice => notice.Details is not LootboxNotificationDetails).ToArray())
            state.NotificationCollection.RemoveItem(notice.Id); // he finds them all at home, and only the scrolls wait for him
        FirstTeam.Fill(player);
        state.Commander.AvatarId = state.SpecialItems.ProfileAvatars.Keys.FirstOrDefault(); // others know him by the face of his first hero
        foreach (var content in Explained) state.OnBoardProgress.ContentTutorialProgress[content] = OnBoardProgress.COMPLETE;
        state.OnBoardProgress.HexesTutorialShown.AddRange(ExplainedPlaces);
        state.GameProperties.SetProperties(new() { ["firstAscension"] = true });
    }
}
