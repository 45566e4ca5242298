using Thornvale.Server.Quests;

namespace Thornvale.Server.Lessons;

/// <summary>
/// The lessons that lead newcomers through their first hour. Each ends with a deed of the player, and the answer to it brings what the next one needs: economy.json
/// says what.
/// </summary>
public sealed class FirstHour(GameWorld world, Prizes prizes)
{
    const string Arrival = "arrival", FirstHero = "select_hero", Learning = "hero_level_up", Welcome = "lobby_features";

    /// <summary>What newcomers learn before they may go wherever they like. The rest of the vale explains itself when they come there.</summary>
    static readonly string[] Road =
        ["battle_tutorial", FirstHero, "battle_1", "open_bronze_scroll", "gear_equip", "gear_upgrade", "battle_2", "open_silver_scroll", Learning, Welcome];

    /// <summary>
    /// The deeds that end lessons; a request of its own ends the others. Clients know more of them than the road has, and players who came earlier
    /// may have those before them.
    /// </summary>
    static readonly Dictionary<string, Func<PlayerRequest, bool>> Deeds = new()
    {
        ["battle_1"] = HasWon,
        ["battle_2"] = HasWon,
        ["battle_3"] = HasWon,
        ["battle_4"] = HasWon,
        ["open_bronze_scroll"] = player => HasOpened(player, "scroll_bronze"),
        ["open_silver_scroll"] = player => HasOpened(player, "scroll_silver"),
        [Learning] = player => player.Feats.Any(feat => feat.What == "teach_hero"),
        ["gear_equip"] = player => player.State.HeroCollection.AllItems.Any(hero => hero.Equipment.Count() >= 2),
        ["gear_upgrade"] = player => player.Feats.Any(feat => feat.What == "upgrade_gear_attempt"),
    };

    /// <summary>Lessons that the player's own client ends, since nothing is to be done in them.</summary>
    public static bool EndsByItself(string lesson) => lesson is Welcome or "wide_lobby";

    static bool HasWon(PlayerRequest player) => player.Feats.Any(feat => feat.To is FoughtBattle { Type: BattleType.HEX_MAP, Result: BattleStatus.WON });
    static bool HasOpened(PlayerRequest player, string scroll) => player.Feats.Any(feat => feat.What == "open_scroll" && Equals(feat.To, scroll));

    /// <summary>The player is in the middle of this lesson.</summary>
    public static bool IsAt(PlayerRequest player, string lesson) => player.State.ScheduledOnboarding.FirstOrDefault() == lesson;

    /// <summary>For somebody who has just come to the vale.</summary>
    public void Schedule(PlayerRequest player)
    {
        Set(player, [.. Road]);
        Give(player, Arrival);
    }

    /// <summary>Goes on if the player has just done what the lesson is about.</summary>
    public void Count(PlayerRequest player)
    {
        if (player.State.ScheduledOnboarding is [var lesson, ..] && Deeds.GetValueOrDefault(lesson)?.Invoke(player) == true) GoOn(player);
    }

    /// <summary>The first lesson is over, or could not be given. Either way the player gets what the next ones need.</summary>
    /// <returns>What it has brought.</returns>
    public List<RewardItem> GoOn(PlayerRequest player)
    {
        if (player.State.ScheduledOnboarding is not [var lesson, .. var next]) return [];
        if (lesson == FirstHero && player.Memory<Chosen>().Hero.Length == 0) Join(player, world.Config.OnboardingConfig.SelectHero.Red);
        Set(player, next);
        var gifts = Give(player, lesson);
        if (next.FirstOrDefault() == Learning) prizes.Give(player, Gifts(player, "teacher"), announce: false);
        FirstTeam.Fill(player);
        return gifts;
    }

    /// <summary>The player chooses the hero with whom he begins.</summary>
    public void Choose(PlayerRequest player, string hero)
    {
        Join(player, hero);
        GoOn(player);
    }

    void Join(PlayerRequest player, string hero)
    {
        player.Remember<Chosen>().Hero = hero;
        prizes.Give(player, [new() { Name = hero, Amount = 1 }], announce: false); // he has just been introduced
        player.Change(s => s.GameProperties).SetString("selectedFirstHero", hero);
        player.Change(s => s.Commander).AvatarId = player.State.SpecialItems.ProfileAvatars.Keys.FirstOrDefault(); // others know the player by his face
    }

    /// <summary>Who comes out of the scrolls of the lessons; nobody in particular out of all others.</summary>
    public IEnumerable<string> Summoned(PlayerRequest player, string scroll) =>
        player.State.ScheduledOnboarding is [var lesson, ..] && lesson == $"open_{scroll["scroll_".Length..]}_scroll"
            ? Gifts(player, scroll).Select(hero => hero.Name) : [];

    /// <summary>What a victory that ends the lesson brings with it, for those who look at their prizes. Heroes introduce themselves.</summary>
    public IEnumerable<RewardItem> Spoils(PlayerRequest player) =>
        player.State.ScheduledOnboarding is [var lesson, ..] && Deeds.GetValueOrDefault(lesson) == HasWon
            ? Gifts(player, lesson).Where(gift => world.Config.GameItemsConfig.GetCategory(gift.Name) != GameItemCategory.HERO)
            : [];

    /// <summary>What goes with a step for everybody, and for those who began with the same hero.</summary>
    IEnumerable<RewardItem> Gifts(PlayerRequest player, string step) => new[] { step, $"{step}.{player.Memory<Chosen>().Hero}" }
        .SelectMany(key => world.Economy.FirstHour.GetValueOrDefault(key, []));

    List<RewardItem> Give(PlayerRequest player, string step) => prizes.Give(player, Gifts(player, step));

    static void Set(PlayerRequest player, string[] lessons)
    {
        player.State.ScheduledOnboarding = lessons;
        player.Change(nameof(Gamestate.ScheduledOnboarding));
    }

    /// <summary>The client may write the player's properties, so the server has a note of its own.</summary>
    [StoredAs("Chosen")]
    sealed class Chosen
    {
        public string Hero { get; set; } = "";
    }
}

/// <summary>Leads on after each request.</summary>
sealed class FirstHourTally(FirstHour lessons) : Tally
{
    public override void Count(PlayerRequest player) => lessons.Count(player);
}
