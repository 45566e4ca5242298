using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>A screen with a list of squads, which follows the war.</summary>
public abstract class SquadListPanel(GuildWarService war, SquadOrder? order, WebContent help) : SelectableModelBase, IWarPanel, IChanges
{
    public event Action? OnChange;

    public abstract GuildWarsFeaturePanel Panel { get; }
    /// <summary>What a list without squads says.</summary>
    public abstract string EmptyIds { get; }
    /// <summary>How full it is.</summary>
    public abstract (int Count, int Most) Count { get; }
    public virtual ButtonConfig? ActionConfig => null;

    public WebContent Help { get; } = help;
    public SquadOrder? Order => order;
    public IReadOnlyList<WarSquadItem> Items { get; private set; } = [];

    protected GuildWarService War => war;
    protected abstract IEnumerable<WarSquadItem> Read();
    protected virtual WebViewHelpContent HelpPage => WebViewHelpContent.GUILD_WARS_CASTLE;

    public virtual void Setup(object? parameters) { }
    public virtual Task<Result> Act() => Task.FromResult(Result.Ok);

    public override void Selected()
    {
        Help.SetTargetContent(HelpPage);
        order?.Reset();
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        Refresh();
    }

    public void SortBy(int choice)
    {
        order!.Sort = choice;
        Refresh();
    }

    public async Task OpenFilters()
    {
        if (await order!.ChooseFilter()) Refresh();
    }

    /// <summary>The war has gone on, and there is nothing left to do here.</summary>
    protected virtual Task? Leave() => null;

    public void Refresh()
    {
        if (Leave() is { } leaving)
        {
            leaving.Forget();
            return;
        }
        Items = [.. Read()];
        OnChange?.Invoke();
    }
}
