namespace Thornvale.Guilds;

/// <summary>A guild that has not answered the player yet.</summary>
public sealed class GuildRequestRow : Component
{
    [SceneField] GuildRow _guild = null!;
    [SceneField] ActionButton _cancel = null!;
    Func<Task<Result>>? _cancelled;

    public void Setup(Guild guild, Action open, Func<Task<Result>> cancel)
    {
        _cancelled = cancel;
        _guild.Setup(guild, open);
    }

    protected override void Awake() => _cancel.Subscribe(() => _cancelled!());
}
