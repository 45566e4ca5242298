namespace Thornvale.Guilds;

/// <summary>A guild with its place.</summary>
public sealed class GuildRankingRow : Component
{
    [SceneField] GuildRow _guild = null!;
    [SceneField] BadgePresenter _place = null!;

    /// <param name="place">Counted from 0.</param>
    public void Setup(int place, Guild guild, Action open)
    {
        _guild.Setup(guild, open);
        _place.Setup(place);
    }
}
