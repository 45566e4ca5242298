using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes;

/// <summary>Raises a piece of gear: one level at a time, or blow after blow up to a level that the player names.</summary>
public sealed class GearUpgradeWindow(Gear gear, Creature hero, Gamestate gamestate, GearService gearService, GearRerollService rerolls,
    GearRerollStatsFlowHelper rerollFlow, ActiveFeaturesService activeFeatures, NotEnoughResources resources, WindowStack windowStack, CurrencyPanel2 currencyPanel,
    NotificationSideBar sideBar, AnalyticsManager analytics) : SelectableModelBase, IChanges, IQuestion<bool>
{
    public enum PanelStage { AWAITING_DATA, LOADING_FAILED, INTERACTIVE, UPGRADING }
    public enum BoosterUpgradeStatus { RANDOM, DOUBLE_RANDOM, GUARANTEED }
    /// <summary>What a lesson points at.</summary>
    public enum HighlightType { NONE, UPGRADE_ONCE, CLOSE }

    public const string Booster = "power_up_upgrade_gear_booster";
    const string Coins = "coin";
    const int GuaranteedTab = 1;

    int _typedLevel;

    public event Action? OnChange;
    /// <summary>The piece has other lesser statistics now.</summary>
    public event Action? OnReroll;

    // Lessons wait for these.
    public Action? OnGearReadyToUpgrade { get; set; }
    public Action? OnUpgradeClick { get; set; }
    public Action? OnCloseClick { get; set; }
    public bool CanDefaultClose { get; set; } = true;
    public HighlightType HighlightMode { get; private set; }

    /// <summary>As the server last sent it.</summary>
    public Gear SelectedGear { get; private set; } = gear;
    public GearUpgradeInfo Info { get; private set; } = new();
    public PanelStage Stage { get; private set; }
    public GenericTabBar BoosterTabBar => field ??= new(RequestTab, "gear.upgrade_panel.random.tab", "gear.upgrade_panel.guaranteed.tab");
    public bool HasBoosters => activeFeatures.IsFeatureActive(Features.POWER_UP_UPGRADE_GEAR_BOOSTER);
    public int BoosterCount => gamestate.GameItems.GetAmount(Booster);
    public bool IsGuaranteed => BoosterTabBar.CurrentTab == GuaranteedTab;
    public bool IsBoosterActive { get; private set; }
    public BoosterUpgradeStatus BoosterUpgrade => IsGuaranteed ? BoosterUpgradeStatus.GUARANTEED
        : IsBoosterActive ? BoosterUpgradeStatus.DOUBLE_RANDOM : BoosterUpgradeStatus.RANDOM;
    public int DesiredUpgradeLevel { get; private set; }
    /// <summary>Blow follows blow, until the player has enough of it.</summary>
    public bool LoopUpgrade { get; private set; }
    public bool CancelUpgrade { get; private set; }
    public bool CanUpgrade => Stage == PanelStage.INTERACTIVE && Info.UpgradeStatus != GearUpgradeStatus.REACHED_MAX_LEVEL;
    public bool CanClose => Stage is PanelStage.INTERACTIVE or PanelStage.LOADING_FAILED;
    public Price RerollCost => rerolls.GetRerollPrice();
    public bool CanReroll => Stage == PanelStage.INTERACTIVE && rerolls.CanRerollGear(SelectedGear) == GearRerollService.RerollActionStatus.OK;

    public override void Selected()
    {
        sideBar.Block(this);
        currencyPanel.Highlighted = true;
        SetupModel(SelectedGear).Forget();
    }

    public override void Deselected()
    {
        currencyPanel.Highlighted = false;
        sideBar.Unblock(this);
        base.Deselected();
    }

    public async Task SetupModel(Gear gear)
    {
        (SelectedGear, Stage, _typedLevel) = (gear, PanelStage.AWAITING_DATA, 0);
        OnChange?.Invoke();
        var cancel = CancelOnDeselect();
        var result = await gearService.GetGearUpgradeInfo(gear.Id, cancel);
        if (cancel.IsCancellationRequested) return;
        Stage = result.Success ? PanelStage.INTERACTIVE : PanelStage.LOADING_FAILED;
        if (result.Data is { } info) Info = info;
        DesiredUpgradeLevel = GetDesiredLevel();
        OnChange?.Invoke();
        if (result.Success) OnGearReadyToUpgrade?.Invoke();
    }

    // Upgrading

    /// <summary>The next level that brings more than a higher value, unless the player has named a later one.</summary>
    int GetDesiredLevel() => _typedLevel > SelectedGear.Level ? _typedLevel : GearLevels.SubStats.FirstOrDefault(level => level > SelectedGear.Level, Info.MaxLevel);

    public void SetDesiredLevel(int level)
    {
        DesiredUpgradeLevel = _typedLevel = Math.Clamp(level, Math.Min(SelectedGear.Level + 1, Info.MaxLevel), Info.MaxLevel);
        OnChange?.Invoke();
    }

    /// <summary>All certain steps up to the desired level.</summary>
    public int GetGuaranteeUpgradeCost() => Info.GuaranteeUpgradeCost.Take(DesiredUpgradeLevel).Skip(SelectedGear.Level).Sum();

    /// <summary>Begins with one blow, or many.</summary>
    /// <returns>Whether the player can pay. Who can't is offered the shop.</returns>
    public async Task<bool> Start(bool repeat)
    {
        if (!CanUpgrade) return false;
        if (rerolls.TryGetRunningRerollProcess(out _)) // its answer was lost, and the server changes nothing before the player has chosen
        {
            await RerollAction();
            return false;
        }
        var price = new Price(IsGuaranteed ? GetGuaranteeUpgradeCost() : Info.Cost, Coins);
        if (!await resources.Covers(price, "gear_upgrade")) return false;
        (LoopUpgrade, CancelUpgrade, Stage) = (repeat, false, PanelStage.UPGRADING);
        if (!repeat) OnUpgradeClick?.Invoke();
        OnChange?.Invoke();
        return true;
    }

    /// <summary>One blow. The piece stays as it was until <see cref="Apply"/>, so that the picture can take its time.</summary>
    public Task<Result<Core.Net.Routes.GearUpgradeMessage.Response>> Strike() =>
        gearService.UpgradeGear(SelectedGear.Id, BoosterUpgrade == BoosterUpgradeStatus.DOUBLE_RANDOM && BoosterCount > 0, IsGuaranteed);

    public void Apply(Core.Net.Routes.GearUpgradeMessage.Response blow)
    {
        SelectedGear = blow.Gear ?? SelectedGear;
        Info = new()
        {
            UpgradeStatus = blow.UpgradeStatus, MaxLevel = blow.MaxLevel, MainValueNext = blow.MainValueNext, MainValueMax = blow.MainValueMax,
            SuccessRate = blow.SuccessRate, Cost = blow.Cost, GuaranteeUpgradeCost = Info.GuaranteeUpgradeCost,
        };
        IsBoosterActive &= BoosterCount > 0;
        analytics.Send(analytics.GamePreparationEvents.UpgradeGear(SelectedGear, hero.Id, hero.CreatureConfigId, blow.Success, LoopUpgrade));
        OnChange?.Invoke();
    }

    /// <summary>Whether another blow follows by itself.</summary>
    public bool GoesOn => LoopUpgrade && !CancelUpgrade && SelectedGear.Level < DesiredUpgradeLevel &&
        resources.CanPay(new(IsGuaranteed ? GetGuaranteeUpgradeCost() : Info.Cost, Coins));

    public void End()
    {
        (Stage, LoopUpgrade, DesiredUpgradeLevel) = (PanelStage.INTERACTIVE, false, GetDesiredLevel());
        OnChange?.Invoke();
        OnGearReadyToUpgrade?.Invoke();
    }

    public void CancelLevelUp()
    {
        CancelUpgrade = true;
        OnChange?.Invoke();
    }

    // The rest

    void RequestTab(int tab)
    {
        if (Stage != PanelStage.INTERACTIVE || tab == BoosterTabBar.CurrentTab) return;
        BoosterTabBar.SelectTab(tab);
        OnChange?.Invoke();
    }

    /// <summary>Who has no booster is offered the shop.</summary>
    public async Task ToggleBooster()
    {
        if (!await resources.Covers(new(1, Booster), "gear_booster")) return;
        IsBoosterActive = !IsBoosterActive;
        OnChange?.Invoke();
    }

    public async Task RerollAction()
    {
        if (Stage != PanelStage.INTERACTIVE) return;
        var result = await rerollFlow.StartRerollProcess(SelectedGear, CancelOnDeselect());
        if (result is not { Success: true, Data: (GearRerollStatsFlowHelper.RerollStatus.REROLL_TAKE_NEW, var gear) } || gear.Id != SelectedGear.Id) return;
        SelectedGear = gear;
        OnChange?.Invoke();
        OnReroll?.Invoke();
    }

    public void SetHighlightMode(HighlightType mode)
    {
        HighlightMode = mode;
        OnChange?.Invoke();
    }

    public void Close()
    {
        OnCloseClick?.Invoke();
        windowStack.Answer(this, true).Forget();
    }
}
