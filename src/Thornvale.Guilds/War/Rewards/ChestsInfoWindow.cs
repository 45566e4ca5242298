using Thornvale.Client.Services.GuildWar;
using WarChestType = Thornvale.Client.Services.GuildWar.ChestType;

namespace Thornvale.Guilds.War;

/// <summary>What the chests of each league may hold: those of a war that was won or lost, and the player's own. It begins with the league of his guild.</summary>
public sealed class ChestsInfoWindow(WindowStack windowStack, GuildWarService war, GuildWarRankingService ranking, ItemTooltipHelper itemTooltipHelper, Lazy<ChestsInfo> info)
    : SelectableModelBase, IChanges
{
    public enum Tab { GUILD, INDIVIDUAL }

    readonly Dictionary<(Tab, GuildWarLeague, bool), List<PotentialRewardItem>[][]> _known = [];
    bool _hasChosenLeague;

    public event Action? OnChange;

    public Tab ActiveTab { get; set; }
    public GuildWarLeague SelectedLeague { get; private set; } = GuildWarLeague.WOODEN;
    public bool IsWon { get; private set; } = true;
    public bool IsLoading { get; private set; }

    /// <summary>The pools from which the common chest is filled and the one of a plundered treasure house, or the player's own.</summary>
    public IReadOnlyList<List<PotentialRewardItem>[]> Chests => _known.GetValueOrDefault(Wanted) ?? [];

    (Tab, GuildWarLeague, bool) Wanted => (ActiveTab, SelectedLeague, ActiveTab == Tab.INDIVIDUAL || IsWon);

    public override void Selected()
    {
        Load().Forget();
        FindLeague().Forget();
    }

    async Task FindLeague()
    {
        var cancel = CancelOnDeselect();
        if (await ranking.GetPlayerGuildRank() is not { GuildWarLeague: not GuildWarLeague.UNDEFINED } guild || _hasChosenLeague || cancel.IsCancellationRequested) return;
        SelectedLeague = guild.GuildWarLeague;
        await Load();
    }

    public void ShowTab(Tab tab)
    {
        ActiveTab = tab;
        Load().Forget();
    }

    public void SetOutcome(bool isWon)
    {
        IsWon = isWon;
        Load().Forget();
    }

    public void SetLeague(GuildWarLeague league)
    {
        (SelectedLeague, _hasChosenLeague) = (league, true);
        Load().Forget();
    }

    async Task Load()
    {
        var (wanted, cancel) = (Wanted, CancelOnDeselect());
        IsLoading = !_known.ContainsKey(wanted);
        OnChange?.Invoke();
        if (!IsLoading) return;
        var chests = await Ask(cancel);
        if (cancel.IsCancellationRequested) return;
        if (chests.Success) _known[wanted] = chests.Data!;
        if (wanted != Wanted) return;
        IsLoading = false;
        OnChange?.Invoke();
        if (!chests.Success) await WindowsHelper.PushErrorWindow(windowStack, chests.Error);
    }

    async Task<Result<List<PotentialRewardItem>[][]>> Ask(CancellationToken cancel)
    {
        if (ActiveTab == Tab.INDIVIDUAL)
        {
            var own = await war.GetPotentialIndividualRewards(SelectedLeague, cancel);
            return own.Success ? new([own.Data!]) : new(own.Error!);
        }
        var guild = await war.GetPotentialGuildRewards(SelectedLeague, IsWon ? WarChestType.WIN : WarChestType.LOSS, cancel);
        return guild.Success ? new([guild.Data!.PotentialCommonChestRewardPools, guild.Data.PotentialTreasureChestRewardPools]) : new(guild.Error!);
    }

    public void OnRewardSelected(RewardItem reward) => itemTooltipHelper.OpenItemWindowAsync(reward, CreatureWindowLocation.GUILD_WAR).Forget();
    public Task OpenRules() => info.Value.ShowRules(ActiveTab);
    public Task Close() => windowStack.Close(this);
}
