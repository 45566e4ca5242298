using Thornvale.Client.Services.Settings;

namespace Thornvale.Heroes;

/// <summary>Leads the player through a reroll: whether he is sure, the offer, and his choice.</summary>
public sealed class GearRerollStatsFlowHelper(GearRerollService rerolls, Gamestate gamestate, WindowStack windowStack, ToastManager2 toastManager,
    SettingsManager settings, ItemLooks looks, LocalizationManager texts, AnalyticsManager analytics)
{
    public enum RerollStatus { INVALID, CANCELED, REROLL_KEEP_OLD, REROLL_TAKE_NEW }

    /// <summary>A choice that the player still owes comes first.</summary>
    public async Task<Result<(RerollStatus Status, Gear Gear)>> StartRerollProcess(Gear gear, CancellationToken cancel)
    {
        if (rerolls.TryGetRunningRerollProcess(out var waiting)) return await SelectReroll(waiting, cancel);
        var obstacle = rerolls.CanRerollGear(gear);
        if (obstacle != GearRerollService.RerollActionStatus.OK)
        {
            toastManager.Show(new Toast
            {
                Description = $"gear.upgrade_panel.toast.{obstacle}".ToLowerInvariant(), DescriptionParameters = [texts.FormatAsRawNumber(rerolls.MinimalLevel)],
            });
            return new((RerollStatus.INVALID, gear));
        }
        if (!await IsSure()) return new((RerollStatus.CANCELED, gear));
        var offer = await rerolls.RerollGear(gear);
        if (cancel.IsCancellationRequested) return new((RerollStatus.CANCELED, gear));
        if (offer.Success) return await SelectReroll(offer.Data, cancel);
        await WindowsHelper.PushErrorWindow(windowStack, offer.Error);
        return new(offer.Error);
    }

    /// <summary>
    /// Asks for a choice that the player still owes, as after a lost connection. Who is refused, or can't answer since all windows close, is
    /// asked again at his next visit.
    /// </summary>
    public async Task ResumeRerollProcess(CancellationToken cancel)
    {
        while (!cancel.IsCancellationRequested && rerolls.TryGetRunningRerollProcess(out var offer))
            if (await SelectReroll(offer, cancel) is not { Success: true, Data.Status: not RerollStatus.CANCELED }) return;
    }

    /// <summary>The player may not want to be asked again today.</summary>
    async Task<bool> IsSure()
    {
        if (settings.ShouldSkipGearRerollConfirmation()) return true;
        var price = rerolls.GetRerollPrice();
        var question = new GenericContentWindow(windowStack)
        {
            Title = "gear.reroll_confirm.title",
            Content = new DetailCard(LocalizationHelper.GameItemName(price.CurrencyItem))
            {
                Look = looks.Of(price.CurrencyItem), Description = texts.GetText("gear.reroll_confirm.description"),
            },
            CheckLabel = "gear.reroll_confirm.skip",
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Buy(price, "gear.reroll_confirm.confirm"),
        };
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return false;
        if (question.Checked) settings.SaveSkipGearRerollConfirmation();
        return true;
    }

    async Task<Result<(RerollStatus Status, Gear Gear)>> SelectReroll(GearRerollData offer, CancellationToken cancel)
    {
        var (gear, before) = (offer.OriginalGear, offer.OriginalGear.AdditionalStats);
        var choice = await windowStack.Ask(new GearRerollSelectStatsWindow(windowStack, gear, offer.RerolledStats), cancel);
        if (cancel.IsCancellationRequested || choice == GearRerollSelectStatsWindow.SelectionOption.NONE) return new((RerollStatus.CANCELED, gear));
        bool takesNew = choice == GearRerollSelectStatsWindow.SelectionOption.NEW;
        var result = await rerolls.SelectRerolledStats(offer.ProcessId, takesNew);
        if (!result.Success)
        {
            await WindowsHelper.PushErrorWindow(windowStack, result.Error);
            return new(result.Error);
        }
        analytics.Send(analytics.GamePreparationEvents.EquipmentReroll(gear, !takesNew, before, offer.RerolledStats, gear.UsedBy,
            gamestate.HeroCollection.GetItem(gear.UsedBy)?.CreatureConfigId));
        return new((takesNew ? RerollStatus.REROLL_TAKE_NEW : RerollStatus.REROLL_KEEP_OLD, result.Data!));
    }
}
