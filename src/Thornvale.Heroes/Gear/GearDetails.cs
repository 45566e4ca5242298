using Thornvale.Client.Services.Heroes;
using static Thornvale.Client.Ui.Windows.ConfirmWindow2.ActionType;

namespace Thornvale.Heroes;

/// <summary>What a player does with one piece of gear, with the questions before it. Taking something off costs coins.</summary>
public sealed class GearDetails(
    GearService gearService,
    FreeGearRemovalHelper freeRemoval,
    Func<Gear, Creature, GearUpgradeWindow> upgradeWindows,
    WindowStack windowStack,
    ToastManager2 toastManager,
    NotEnoughResources resources,
    SoundsManager sounds,
    DetailCards cards,
    ItemLooks looks,
    LocalizationManager texts,
    AnalyticsManager analytics)
{
    /// <summary>The hero wears a new piece. Lessons wait for it, and for the upgrade window.</summary>
    public Action? OnGearEquipped { get; set; }
    public Action<GearUpgradeWindow>? OnUpgradeWindowShow { get; set; }
    public Action? OnUpgradeWindowClose { get; set; }

    /// <summary>Asks only when something has to come off for it, or when another hero wears it.</summary>
    public async Task<Result> EquipGear(Creature hero, Gear gear)
    {
        var worn = hero.Equipment.GearIdInSlot(gear.SlotType);
        if (worn != Equipment.EMPTY_SLOT || gear.UsedBy != Gear.FREE)
        {
            int cost = gearService.GetTakeOffCost(worn);
            var question = gear.UsedBy == Gear.FREE ? "swap_window" : "swap_window_worn";
            if (await Ask(question, cards.Of(gear), cost, "replace") != OPTION_2 || !await CanPay(cost)) return Result.Ok;
        }
        var result = await gearService.GearEquip(hero.Id, new() { [gear.SlotType] = gear.Id }, predictOnly: false);
        if (!result.Success) return result;
        sounds.PlayUISound(UISoundId.EquipButtonClick);
        analytics.Send(analytics.GamePreparationEvents.EquipGear(gear, hero.Id, hero.CreatureConfigId));
        OnGearEquipped?.Invoke();
        return result;
    }

    /// <summary>Back into the bag, or away for good, which costs nothing.</summary>
    public async Task<Result> RemoveGear(Creature hero, Gear gear, GearBag bag)
    {
        int cost = gearService.GetTakeOffCost(gear.Id);
        while (true)
        {
            var answer = await Ask("remove_window", cards.Of(gear), cost, "remove", cost > 0 ? "destroy" : "cancel");
            if (answer == OPTION_1 && cost > 0)
            {
                if (await Ask("remove_window_confirm", cards.Of(gear), cost: 0, "destroy") == OPTION_2) return await Remove(destroy: true);
                continue;
            }
            return answer == OPTION_2 && HasRoomFor(bag, 1) && await CanPay(cost) ? await Remove(destroy: false) : Result.Ok;
        }

        async Task<Result> Remove(bool destroy)
        {
            var result = await gearService.GearRemove(hero.Id, gear, destroy);
            if (!result.Success) return result;
            sounds.PlayUISound(UISoundId.RemoveEquipmentButtonClick);
            analytics.Send(analytics.GamePreparationEvents.RemoveGear(gear, hero.Id, hero.CreatureConfigId, destroy, freeRemoval.IsFreeGearRemovalActive(),
                freeRemoval.GetSecondsToFinish()));
            return result;
        }
    }

    public async Task<Result> RemoveAllGear(Creature hero, GearBag bag)
    {
        if (!HasRoomFor(bag, hero.Equipment.Count())) return Result.Ok;
        int cost = hero.Equipment.GetEquippedGearCollection().Sum(gearService.GetTakeOffCost);
        var card = new DetailCard(LocalizationHelper.CreatureName(hero.CreatureConfigId)) { Look = looks.Of(hero.CreatureConfigId) };
        if (await Ask("remove_window_all", card, cost, "remove") != OPTION_2 || !await CanPay(cost)) return Result.Ok;
        var result = await gearService.GearTakeOff(hero.Id);
        if (result.Success)
            analytics.Send(analytics.GamePreparationEvents.RemoveAllGears(
                hero.Id, hero.CreatureConfigId, freeRemoval.IsFreeGearRemovalActive(), freeRemoval.GetSecondsToFinish()));
        return result;
    }

    public async Task UpgradeGear(Creature hero, Gear gear)
    {
        var window = upgradeWindows(gear, hero);
        OnUpgradeWindowShow?.Invoke(window);
        await windowStack.Ask(window);
        OnUpgradeWindowClose?.Invoke();
    }

    /// <summary>Whether the player has the coins, or needs none now. Who lacks them is offered the shop.</summary>
    public async Task<bool> CanPay(int cost) => freeRemoval.IsFreeGearRemovalActive() || await resources.Covers(new(cost, "coin"), "gear_remove");

    /// <summary>How long taking off costs nothing; empty when it does cost something.</summary>
    public string FreeTime() =>
        freeRemoval.GetSecondsToFinish() is >= 1 and var seconds ? texts.GetText("heroes.free_gear_removal", texts.FormatAsTimer((int)seconds, 3)) : "";

    bool HasRoomFor(GearBag bag, int pieces)
    {
        if (bag.HasRoomFor(pieces)) return true;
        toastManager.Show(new Toast { Description = "gear.toast.equipment_full" });
        return false;
    }

    /// <param name="key">Of the question's texts.</param>
    Task<ConfirmWindow2.ActionType> Ask(string key, DetailCard content, int cost, string yes, string no = "cancel")
    {
        var (yesLabel, noLabel) = ($"heroes.advanced.gear.{yes}", $"heroes.advanced.gear.{no}");
        return windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = $"heroes.advanced.gear.{key}.title",
            Message = $"heroes.advanced.gear.{key}.description",
            Content = content,
            Timer = cost > 0 ? FreeTime : null,
            IsFree = freeRemoval.IsFreeGearRemovalActive,
            Option1 = ButtonConfigHelper.EmptyCancel(noLabel),
            Option2 = cost > 0 ? ButtonConfigHelper.BuySoft(cost, yesLabel) : ButtonConfigHelper.Ok(yesLabel),
        });
    }
}
