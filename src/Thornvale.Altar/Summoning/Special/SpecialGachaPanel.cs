using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Client.Contracts.Help;

namespace Thornvale.Altar.Summoning.Special;

/// <summary>The special summon: its heroes, the time that is left, and whoever answers.</summary>
public sealed class SpecialGachaPanel(Summon summon, SpecialGachaService service, SummonRoom room, WindowStack windowStack, Gamestate gamestate,
    CreatureWindowManager creatureWindows, WebContent help, ToastManager2 toasts, LocalizationManager texts, IServerClock clock, ApplicationNavigation navigation,
    AnalyticsManager analytics, SignalBus signals) : SelectableModelBase, IChanges
{
    CustomButton SummonButton => field ??= new(CallHero, new() { Label = "periodic_gacha.buttons.summon", DoubleLine = true },
        () => toasts.Show(new Toast { Description = "periodic_gacha.insufficient_resources.toast" }));

    public event Action? OnChange;

    public Summon Summon { get; } = summon;
    public SpecialGachaService Service { get; } = service;
    public WebContent Help { get; } = help.SetTargetContent(WebViewHelpContent.ALTAR);
    public CustomActionBottomBar Bar => field ??= new("SpecialGacha", navigation, analytics, SummonButton);

    /// <summary>The one that runs. After its end it stays on the screen until the player has seen who came last.</summary>
    public SpecialGachaConfig? Gacha { get; private set; }

    public override void Selected()
    {
        Refresh();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        Summon.Changed += Refresh;
        DisposeOnDeselect(new GenericDisposable(() => Summon.Changed -= Refresh));
        if (Gacha is not { } gacha || !Service.IsNew(gacha)) return;
        OpenInfoWindow().Forget();
        Service.SendGachaSeen(gacha.Id).Forget();
    }

    /// <summary>Its time is over, and the player is told.</summary>
    public async Task End()
    {
        await WindowsHelper.PushInfoWindow(windowStack, "periodic_gacha.ended.title", "periodic_gacha.ended.message");
        Bar.BackClicked();
    }

    public void Refresh()
    {
        Gacha = Service.GetActiveGacha() ?? Gacha;
        var price = Gacha?.OpenCost ?? default;
        (SummonButton.Config.Price, SummonButton.Config.Currency) = (price.Cost, price.CurrencyItem ?? "");
        SummonButton.Config.Enabled = Gacha != null && gamestate.GameItems.GetAmount(price.CurrencyItem ?? "") >= price.Cost;
        // The bar leaves while somebody comes.
        SummonButton.Config.Visible = Bar.BackButtonVisible = Bar.EnableBackground = Summon.IsIdle;
        Bar.NotifyChanges();
        OnChange?.Invoke();
    }

    public void ShowHero(CreatureConfig hero) => creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.ALTAR).Forget();

    public void ReportHero(CreatureConfig hero) =>
        analytics.Send(analytics.PortalEvents.SpecialGachaOpenEvent(hero.CreatureConfigId, hero.BaseAscension, Service.UnluckySummons, Gacha!.Id));

    /// <summary>Who is here now. From there the player can go on to those who come next.</summary>
    public Task OpenInfoWindow() => ShowHeroes(Gacha!);

    Task ShowHeroes(SpecialGachaConfig summon)
    {
        var wait = summon.StartTimestamp - clock.CurrentServerTime;
        var next = Service.GetAllGachas().FirstOrDefault(later => later.StartTimestamp > summon.StartTimestamp);
        return windowStack.Push(new PotentialHeroesWindow2(windowStack)
        {
            Title = "periodic_gacha.seasonal_heroes.title", Icon = AssetPaths.ItemIcon("special_summon_material"),
            Description = wait <= 0 ? "periodic_gacha.seasonal_heroes.description" : "periodic_gacha.seasonal_heroes.timer",
            DescriptionParameters = [texts.FormatAsTimer(Math.Max(0, wait), 3)],
            Heroes = Task.FromResult<IReadOnlyList<CreatureConfig>>([.. Service.HeroesOf(summon)]),
            ShowHero = ShowHero, ShowNext = next == null ? null : () => ShowHeroes(next),
        });
    }

    public Task OpenChanceWindow() => windowStack.Push(new ChancesPlusPityWindow(windowStack)
    {
        Rows = [new(LocalizationHelper.ScrollShortNameKey("scroll_periodic"), Service.ChancesOf(Gacha!))],
        Pity = "altar.pity_system.information_window.description_special", Guarantee = Service.PityGuarantee,
    });

    async Task<Result> CallHero() => Gacha is { } gacha && await room.Check(1) ? await Summon.Run(() => Service.SummonHero(gacha.Id)) : Result.Ok;
}
