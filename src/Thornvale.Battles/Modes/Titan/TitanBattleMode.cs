using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Battles.Modes.Titan;

/// <summary>A member fights his guild's titan: for a key, and with heroes who then need an apple or a night's sleep.</summary>
public sealed class TitanBattleMode(BattleModeServices services, GuildsService guilds, GuildDetails guild, TitanExhaustedHelper exhausted, TitanRepeats repeats,
    NotEnoughResources resources, CurrencyPanel2 currencies, LocalizationManager texts, StartBattleMessage start, FinishBattleMessage finish,
    GuildDuplicateTitanBattleMessage duplicate)
    : BattleMode(ApplicationFeatures.TITAN_BATTLE, BattleType.TITAN, services)
{
    /// <summary>The id of the titan for whom the player prepares.</summary>
    int _titan;

    protected override Currency[] TeamCurrencies => [CurrencyType.APPLE, CurrencyType.TITAN_KEY];
    protected override Currency[] SummaryCurrencies => TeamCurrencies;

    /// <summary>Whoever belongs to the guild no longer can't fight its titan.</summary>
    protected override NotificationType[] TeamNews => [NotificationType.KICKED_FROM_GUILD];

    public override TeamRules Rules { get; } = new() { Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TITAN_EXHAUSTED, CapturingFeature.TEAM_FULL] };

    /// <summary>The titan is the guild's, whatever the mode was opened with.</summary>
    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not TitanBattleParameters || guild.RaidBoss is not { } titan) return null;
        return new(titan.BattleConfig)
        {
            Title = "team.titan.title",
            Team = Services.Teams.GetTeamByIndex(BattleType, Services.Teams.GetLastUsedTeamIdForBattleType(BattleType)).Clone(),
        };
    }

    /// <summary>Also whoever comes back to his team on another day finds the titan of that day.</summary>
    protected override Task Enter(BattleRun run)
    {
        if (Stage == BattleStage.TEAM_SELECTION && guild.RaidBoss is { } titan) (_titan, run.Config, run.Titan) = (titan.Id, titan.BattleConfig, titan.Titan);
        return base.Enter(run);
    }

    protected override BattleFight CreateFight(BattleRun run) => new TitanFight(run, Services, guilds, Editing.Dragons, start, finish);

    /// <summary>Nobody wins against a titan alone, so all damage is a success.</summary>
    protected override object? CreateResultPanel(BattleResults results) => null;

    protected override async Task<bool> MayStart(BattleRun run)
    {
        if (!IsThere(run)) return false;
        if (guild.RaidBoss!.Id != _titan)
        {
            await ChangeStage(BattleStage.TEAM_SELECTION); // the player sees whom he would fight now
            return false;
        }
        if (!Heroes(run).Any(TitanExhaustion.IsExhausted)) return true;
        var woken = await exhausted.TryRegenerateTeam(Heroes(run));
        if (!woken.Success) Services.Input.Warn("guild.windows.regeneration_failed");
        return !Heroes(run).Any(TitanExhaustion.IsExhausted);
    }

    IEnumerable<Creature> Heroes(BattleRun run) => Services.Gamestate.HeroCollection.GetCreaturesWithIds(run.Team.Heroes);

    public override Price GetPriceOfWaking(IEnumerable<Creature?> heroes) => exhausted.GetRegenerationCost(heroes);
    public override Task<Result> Wake(IEnumerable<Creature?> heroes) => exhausted.TryRegenerateHeroes(heroes);

    /// <summary>Between two titans nobody fights.</summary>
    public override bool OffersRetry => !guilds.RaidBossBreakActive();

    /// <summary>Perhaps with others, who are not tired.</summary>
    public override bool CanFightAgain(BattleRun run) => Services.Gamestate.GameItems.CanPay(run.Cost);

    /// <summary>Otherwise the player hears why nobody can fight now.</summary>
    bool IsThere(BattleRun run)
    {
        if (!OffersRetry) Services.Input.Warn("active_raid_boss.next_fight_toast", texts.FormatAsTimer(Math.Max(0, guilds.GetRaidBossBreakTimer()), 2));
        else if (!CanFightAgain(run)) Services.Input.Warn("guild.windows.missing_keys_label");
        else return true;
        return false;
    }

    public override Task Retry()
    {
        if (!IsThere(Run!)) return Task.CompletedTask;
        Report(GamePreparationEvents.VictoryScreenClick.REPLAY);
        return ChangeStage(BattleStage.TEAM_SELECTION);
    }

    /// <summary>The titan had gone before the fight ended, and nothing counts.</summary>
    protected override async Task AfterBattle(BattleRun run)
    {
        if (run.Results is not { ScoreRejected: true })
        {
            await base.AfterBattle(run);
            return;
        }
        await Services.WindowStack.Ask(ConfirmWindow2.Create(Services.WindowStack,
            "active_raid_boss.time_out_window.title", "active_raid_boss.time_out_window.description", ButtonConfigHelper.Ok("window.button.ok")));
        Leave();
        await Services.Navigation.GoBackAsync();
    }

    // The best fight once more

    public override long? DamageToRepeat => repeats.Best?.TitanReceiveDamage;
    public override bool CanRepeat(BattleRun run) => repeats.CanRepeat;

    public override async Task Repeat()
    {
        if (!repeats.CanRepeat)
        {
            Services.Input.Warn("teamselection.duplicate_regenration_toast");
            return;
        }
        var (run, offer) = (Run!, repeats.GetOffer());
        repeats.Report(offer, GuildEvents.Parameters.TITAN_SWIPE, GuildEvents.Action.VIEW);
        var window = new TitanRepeatWindow(Services.WindowStack, resources, Services.Navigation, Services.Input, repeats, offer, () => Repeat(run, offer));
        using var lit = currencies.Light([CurrencyType.GOLD, .. TeamCurrencies]);
        await Services.WindowStack.Ask(window);
    }

    async Task<Result> Repeat(BattleRun run, GuildTitanDuplicationDetails offer)
    {
        if (!IsThere(run)) return Result.Ok;
        using var stay = Services.Navigation.BlockGoBack();
        var reply = await Services.Processing.During(() => duplicate.SendAsync(new()), animation: ProcessingPanel.AnimationType.RESULT_WAIT);
        if (!reply.Success || run != Run) return reply;
        repeats.Report(offer, GuildEvents.Parameters.TITAN_SWIPE, GuildEvents.Action.CLOSE);
        run.ClearBattle();
        run.Results = new(reply.Response.BattleId, BattleStatus.LOSS)
        {
            Prizes = reply.Response.Prizes,
            EventDamage = reply.Response.TitanDamageReceived,
            HeroTeamFightData = [.. reply.Response.CreaturesFightData.Select(Describe)],
        };
        await Services.WindowStack.Clear();
        await ChangeStage(BattleStage.BATTLE_SUMMARY);
        return Result.Ok;
    }

    static BattleSummaryFightData Describe(GuildDuplicateTitanBattleMessage.CreatureFightData hero) =>
        new() { HeroId = hero.Creature?.Id ?? 0, DealtDamage = (int)hero.DealtDamage, ReceiveDamage = (int)hero.ReceiveDamage, Healed = (int)hero.Healed };
}
