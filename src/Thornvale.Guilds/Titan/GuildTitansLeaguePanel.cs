using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

/// <summary>All titans that a guild can rise to, the strongest first, and the best that each of them brings.</summary>
public sealed class GuildTitansLeaguePanel(GuildsService guilds, GuildDetails guild, GameConfig config, OwnProfile player, WindowStack windowStack)
    : SelectableModelBase, IGuildPanel, IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<GuildTitanTierPotentialRewards> Items { get; private set; } = [];
    public GuildTitanTierPotentialRewards? Own => Items.FirstOrDefault(IsOwn);

    /// <summary>All that may come.</summary>
    public IEnumerable<string> Titans => config.CreaturesConfig.Creatures.Where(creature => creature.Size == CreatureSize.TITAN).Select(titan => titan.AppearanceId);

    /// <summary>Stands in the row of his guild's titan.</summary>
    public ProfileInfo Player => player.Get();

    public bool IsOwn(GuildTitanTierPotentialRewards league) => league.Rank == guild.RaidBoss?.Rank;

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.TITANS_LEAGUES;

    public override void Selected()
    {
        guilds.OnGuildDataChanged += NotifyChanges;
        DisposeOnDeselect(new GenericDisposable(() => guilds.OnGuildDataChanged -= NotifyChanges));
        Load().Forget();
    }

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        var leagues = await guilds.GetAllTitansPotentialRewards(cancel);
        if (cancel.IsCancellationRequested) return;
        if (leagues.Success) Items = [.. leagues.Data!.OrderByDescending(league => league.Rank)];
        NotifyChanges();
        if (!leagues.Success) await WindowsHelper.PushErrorWindow(windowStack, leagues.Error);
    }

    void NotifyChanges() => OnChange?.Invoke();
}
