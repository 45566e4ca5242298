namespace Thornvale.Guilds.War;

/// <summary>The way into the war. It begins on the map, and returns to where the player has left for a fight.</summary>
public sealed class GuildWarScene(GuildWarsFeature feature, AssetBundleManager bundles, WindowNotificationsManager news, SoundsManager sounds, WarFinish finish)
    : NavigationElementBase
{
    static readonly string[] Art = ["remote_guild_war", "local_guild"];

    public override async Task StartUp(object? parameters)
    {
        news.AllowedNotification = [NotificationType.KICKED_FROM_GUILD, NotificationType.GUILD_WAR_FINISHED];
        await Task.WhenAll(Art.Select(bundle => bundles.HoldBundle(bundle, this)));
        sounds.PlayMusic(Music.GuildWarLobby);
        await Restart(parameters);
    }

    public override Task Restart(object? parameters) => feature.Show(parameters);

    public override async Task TearDown()
    {
        await finish.Leave();
        foreach (var bundle in Art) bundles.ReleaseBundle(bundle, this);
    }
}
