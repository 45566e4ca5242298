namespace Thornvale.Server.Players;

/// <summary>Every new hero brings his portrait, which stays when he goes. Bosses leave theirs to whoever beats them.</summary>
sealed class Portraits : Renewal
{
    /// <summary>Tells where the boss was beaten, from the first difficulty to the last.</summary>
    static readonly TileColor[] Grounds = [TileColor.GREEN, TileColor.BLUE, TileColor.PURPLE, TileColor.RED];

    public static void Add(PlayerRequest player, Creature hero)
    {
        var portraits = player.State.SpecialItems.ProfileAvatars;
        if (portraits.AllItemsEnumerable.Any(portrait => portrait.Type == ProfileAvatarType.FROM_CREATURE && portrait.AvatarName == hero.AppearanceId)) return;
        var id = player.NewId();
        player.Change(s => s.SpecialItems).ProfileAvatars.SetItem(id, Paint(id, hero.AppearanceId, player.Config));
    }

    /// <summary>The trophy for a first victory.</summary>
    public static AvatarRewardItem Win(PlayerRequest player, CreatureDescription boss, Difficulty difficulty)
    {
        var id = player.NewId();
        player.Change(s => s.SpecialItems).ProfileAvatars.SetItem(id, new()
        {
            Id = id, AvatarName = boss.AppearanceId, Type = ProfileAvatarType.FROM_CREATURE,
            BackgroundName = $"profile_avatar_{Grounds[difficulty - Difficulty.NORMAL]}_background".ToLowerInvariant(),
        });
        return new() { Name = $"{boss.AppearanceId}_avatar", Amount = 1, LinkedAvatarId = id };
    }

    /// <summary>The hero before a ground of his own colour.</summary>
    public static ProfileAvatar Paint(int id, string appearance, GameConfig config) =>
        new() { Id = id, AvatarName = appearance, BackgroundName = GroundOf(appearance, config), Type = ProfileAvatarType.FROM_CREATURE };

    static string GroundOf(string appearance, GameConfig config) =>
        config.CreaturesConfig.Creatures.Find(creature => creature.AppearanceId == appearance) is { } hero
            ? $"profile_avatar_{hero.Color.ToString().ToLowerInvariant()}_background" : "";

    /// <summary>For those who had heroes before these brought any, or before portraits had grounds.</summary>
    public override void Renew(PlayerRequest player)
    {
        if (player.Memory<Painted>().Grounds) return;
        foreach (var hero in player.State.HeroCollection.AllItems) Add(player, hero);
        foreach (var portrait in player.Change(s => s.SpecialItems).ProfileAvatars.AllItemsEnumerable
            .Where(portrait => portrait is { Type: ProfileAvatarType.FROM_CREATURE, BackgroundName: "" }))
            portrait.BackgroundName = GroundOf(portrait.AvatarName, player.Config);
        player.Remember<Painted>().Grounds = true;
    }

    [StoredAs("Painted")]
    sealed class Painted
    {
        public bool Grounds { get; set; }
    }
}
