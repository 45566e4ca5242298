using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes;

/// <summary>
/// What the game would put on a hero, beside what he wears. The player can drop single pieces, and the server tells what the rest costs and gives.
/// </summary>
public sealed class AutoEquipWindow : IQuestion<IReadOnlyList<int>>
{
    /// <summary>Seconds in which nobody would believe that somebody has searched.</summary>
    const float ShortestSearch = .5f;

    readonly AutoEquipService _autoEquip;
    readonly GearService _gearService;
    readonly GearDetails _gearDetails;
    readonly FreeGearRemovalHelper _freeRemoval;
    readonly Gamestate _gamestate;
    readonly WindowStack _windowStack;
    readonly ToastManager2 _toastManager;
    readonly ItemTooltipHelper _items;
    readonly AnalyticsManager _analytics;
    readonly MainLoop _loop;
    readonly HashSet<GearSlotType> _dropped = [];
    int _tryOns;
    bool _isPriced;

    public AutoEquipWindow(AutoEquipService autoEquip, GearService gearService, GearDetails gearDetails, FreeGearRemovalHelper freeRemoval, Gamestate gamestate,
        WindowStack windowStack, ToastManager2 toastManager, ItemTooltipHelper items, AnalyticsManager analytics, MainLoop loop, WebContent help)
    {
        (_autoEquip, _gearService, _gearDetails, _freeRemoval, _gamestate) = (autoEquip, gearService, gearDetails, freeRemoval, gamestate);
        (_windowStack, _toastManager, _items, _analytics, _loop, WebContent) = (windowStack, toastManager, items, analytics, loop, help);
        help.SetTargetContent(WebViewHelpContent.AUTO_EQUIP);
        help.SetWebHelpType(WebContent.WebHelpType.WINDOW);
    }

    public event Action? OnChange;
    public WebContent WebContent { get; }

    public Creature Creature { get; private set; } = new();
    /// <summary>The hero in what is proposed, as the server reckons him; nothing before its first answer.</summary>
    public Creature? PredictedCreature { get; private set; }
    public Equipment Proposal { get; private set; }
    public bool IsSearching { get; private set; }
    public int Cost { get; private set; }

    /// <summary>Whether anything would change, and the server has said what that costs.</summary>
    public bool CanOptimize => _isPriced && GearChanged;
    public bool GearChanged => AutoEquipService.GearSlotTypes.Any(slot => IsNew(slot) && !IsDropped(slot));
    public bool IsFreeGearRemovalActive => _freeRemoval.IsFreeGearRemovalActive();
    public string FreeTime => _gearDetails.FreeTime();

    public bool IsNew(GearSlotType slot) => Proposal.GearIdInSlot(slot) is not Equipment.EMPTY_SLOT and var id && id != Creature.Equipment.GearIdInSlot(slot);
    public bool IsDropped(GearSlotType slot) => _dropped.Contains(slot);

    /// <returns>The pieces that the player has been offered, unless he has sent the squire away.</returns>
    public async Task<IReadOnlyList<int>> Open(Creature hero)
    {
        (Creature, PredictedCreature, Proposal, Cost) = (hero, null, new(), 0);
        return await _windowStack.Ask(this) ?? [];
    }

    public async Task PredictEquipment(CancellationToken cancel)
    {
        _dropped.Clear();
        (IsSearching, _isPriced) = (true, false);
        OnChange?.Invoke();
        try
        {
            var search = _autoEquip.ComputeBestEquipmentForAsync(Creature, cancel);
            await Task.WhenAll(search, _loop.Delay(ShortestSearch, cancel));
            Proposal = await search;
            Report("View", []);
            if (GearChanged) await TryOnPredictedGear(cancel);
        }
        catch (OperationCanceledException) { return; }
        finally { IsSearching = false; }
        OnChange?.Invoke();
    }

    /// <summary>Only the answer to the newest question counts, and none when the window has gone.</summary>
    async Task TryOnPredictedGear(CancellationToken cancel)
    {
        var tryOn = ++_tryOns;
        _isPriced = false;
        OnChange?.Invoke();
        var result = await EquipGear(predictOnly: true, cancel);
        if (tryOn != _tryOns || cancel.IsCancellationRequested) return;
        if (result is { Success: true, Data: { } answer })
        {
            (PredictedCreature, Cost, _isPriced) = (answer.Creature, answer.Cost, true);
            OnChange?.Invoke();
            return;
        }
        CloseWindow();
        await WindowsHelper.PushErrorWindow(_windowStack, result.Error!);
    }

    /// <summary>Tries on all that is proposed, or puts on what is new of it, each time without the pieces that the player doesn't want.</summary>
    Task<Result<GearEquipMessage.Response>> EquipGear(bool predictOnly, CancellationToken cancel = default) => _gearService.GearEquip(Creature.Id,
        AutoEquipService.GearSlotTypes.Where(slot => (predictOnly ? Proposal.GearIdInSlot(slot) != Equipment.EMPTY_SLOT : IsNew(slot)) && !IsDropped(slot))
            .ToDictionary(slot => slot, slot => Proposal.GearIdInSlot(slot)), predictOnly, cancel);

    /// <summary>A click on a proposed piece drops it, the next one takes it back.</summary>
    public Task OnPredictedGearClicked(int gearId, CancellationToken cancel)
    {
        if (_gamestate.GearCollection.GetItem(gearId)?.SlotType is not { } slot || !IsNew(slot))
        {
            _toastManager.Show(new Toast { Description = "heroes.equipment_change.wrong_toast" });
            return Task.CompletedTask;
        }
        if (!_dropped.Remove(slot)) _dropped.Add(slot);
        return TryOnPredictedGear(cancel);
    }

    public async Task<Result> OptimizeEquipment()
    {
        if (!await _gearDetails.CanPay(Cost)) return Result.Ok;
        var proposed = Proposal.GetEquippedGearCollection();
        var result = await EquipGear(predictOnly: false);
        if (!result.Success) return result;
        Report("Action", Describe(PredictedCreature?.Equipment ?? Proposal));
        await _windowStack.Answer(this, proposed);
        _toastManager.Show(new Toast { Description = "heroes.equipment_change.toast" });
        return result;
    }

    /// <summary>Says why there is nothing to put on.</summary>
    public void DisplayNotOptimizableToast()
    {
        if (GearChanged) return; // the server is still asked
        _toastManager.Show(new Toast
        {
            Description = _dropped.Count > 0 ? "heroes.equipment_change.nothing_selected.toast" : "heroes.equipment_change.nothing_toast",
        });
    }

    public Task OpenDetailWindow(int gearId) => _gamestate.GearCollection.GetItem(gearId) is { } gear
        ? _items.OpenItemWindowAsync(new GearItem { Name = gear.ConfigId, LinkedGearId = gear.Id }, "AUTO_EQUIP")
        : Task.CompletedTask;

    public void CloseWindow() => _windowStack.Answer(this, []).Forget();

    void Report(string action, IReadOnlyList<string> after) => _analytics.Send(_analytics.GamePreparationEvents.AutoEquipExecuted(action, Cost, Creature.Id,
        Creature.AppearanceId, Describe(Creature.Equipment), Describe(Proposal), after, _freeRemoval.IsFreeGearRemovalActive(), _freeRemoval.GetSecondsToFinish()));

    string[] Describe(Equipment equipment) =>
    [
        .. equipment.GetEquippedGearCollection().Select(_gamestate.GearCollection.GetItem).OfType<Gear>()
            .Select(gear => $"{gear.Set}_{gear.Rarity}_{gear.SlotType}_{gear.Stars}_{gear.Level}"),
    ];
}
