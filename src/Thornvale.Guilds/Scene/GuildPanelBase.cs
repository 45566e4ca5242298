using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>While it is shown, it hears of what changes in the player's guild, and of news about the players in it.</summary>
public abstract class GuildPanelBase(GuildsService guilds, UserDetailsService userDetails) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    protected GuildsService Guilds => guilds;

    public override void Selected()
    {
        guilds.OnGuildDataChanged += ValidateState;
        userDetails.OnAllUserDetailsUpdated += ValidateState;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            guilds.OnGuildDataChanged -= ValidateState;
            userDetails.OnAllUserDetailsUpdated -= ValidateState;
        }));
    }

    protected virtual void ValidateState() => NotifyChanges();
    protected void NotifyChanges() => OnChange?.Invoke();
}
