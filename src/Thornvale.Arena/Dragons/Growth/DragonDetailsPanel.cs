using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Resources;

namespace Thornvale.Arena.Dragons;

/// <summary>One of the player's dragons at his dinner. Each meal is a level.</summary>
public sealed class DragonDetailsPanel : SelectableModelBase, IChanges
{
    /// <summary>How long he eats before the player hears what has become of him.</summary>
    const float MealTime = .9f;

    readonly DragonsService _dragons;
    readonly GameConfig _config;
    readonly SignalBus _signals;
    readonly WindowStack _windows;
    readonly NotEnoughResources _resources;
    readonly DragonSkillCards _skillCards;
    readonly AnalyticsManager _analytics;
    readonly ApplicationNavigation _navigation;
    readonly DragonsFeature _feature;
    readonly MainLoop _loop;
    readonly ButtonConfig _levelUpButton = new()
    {
        Label = "dragons.upgrade_button", Currency = Coin, Appearance = ButtonConfig.AppearanceType.PURCHASE, DoubleLine = true,
    };
    const string Coin = "coin";

    public DragonDetailsPanel(int dragonId, DragonsService dragons, GameConfig config, SignalBus signals, WindowStack windows, NotEnoughResources resources,
        DragonSkillCards skillCards, AnalyticsManager analytics, ApplicationNavigation navigation, DragonsFeature feature, MainLoop loop)
    {
        (_dragons, _config, _signals, _windows, _resources, _skillCards) = (dragons, config, signals, windows, resources, skillCards);
        (_analytics, _navigation, _feature, _loop) = (analytics, navigation, feature, loop);
        Dragon = dragons.GetOwnedDragon(dragonId);
        if (Dragon.Invalid) throw new ArgumentException($"There is no dragon with id:{dragonId} in gamestate", nameof(dragonId));
        ActionBottomBar = new(ApplicationFeatures.DRAGONS, navigation, analytics, new CustomButton(UpdateDragon, _levelUpButton));
        RefreshButton();
    }

    public event Action? OnChange;
    /// <summary>He has eaten.</summary>
    public event Action? OnLevelUp;
    /// <summary>A lesson waits until the player has seen what has become of him.</summary>
    public Action? OnLevelUpSeen { get; set; }

    public CustomActionBottomBar ActionBottomBar { get; }
    public DragonData Dragon { get; private set; }

    /// <summary>A lesson speaks of what the dragon can do.</summary>
    public bool HighlightDetails { get; set { field = value; OnChange?.Invoke(); } }

    DragonConfig Kind => _dragons.GetDragonConfig(Dragon.DragonConfigId!)!;
    public bool MaxLevelReached => Dragon.Level >= Kind.MaximumLevel();

    /// <summary>The levels between which the next star is earned.</summary>
    public int MinimumProgressBarLevel => Kind.MinimumLevelForStars(Dragon.Stars) ?? 0;
    public int MaximumProgressBarLevel => Kind.MinimumLevelForStars(Dragon.Stars + 1) - 1 ?? Kind.MaximumLevel();

    /// <summary>What the next level takes beside coins; nothing at the last one.</summary>
    public IReadOnlyList<Price> ItemsCostOfLevelUp =>
        [.. Kind.ItemsCostOfLevelUpTo(Dragon.Level + 1).OrderBy(price => _config.GameItemsConfig.GetType(price.CurrencyItem)?.SortValue)];

    /// <summary>As he will be after the next meal; as he is when he has grown up.</summary>
    public DragonData NextLevel => _dragons.BuildDragon(Dragon.DragonConfigId, Math.Min(Dragon.Level + 1, Kind.MaximumLevel()));

    /// <summary>The player has all that the next level takes.</summary>
    public bool CanFeed => !MaxLevelReached && ItemsCostOfLevelUp.Append(CoinCost).All(_resources.CanPay);

    Price CoinCost => new(Kind.CoinCostOfLevelUpTo(Dragon.Level + 1), Coin);

    public override void Selected() => DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Refresh));

    void Refresh()
    {
        Dragon = _dragons.GetOwnedDragon(Dragon.DragonId);
        RefreshButton();
        OnChange?.Invoke();
    }

    void RefreshButton()
    {
        (_levelUpButton.Visible, _levelUpButton.Price) = (!MaxLevelReached, CoinCost.Cost);
        ActionBottomBar.NotifyChanges();
    }

    async Task<Result> UpdateDragon()
    {
        if (!await _resources.Covers(CoinCost, "DRAGON_DETAILS_PANEL")) return Result.Ok;
        if (ItemsCostOfLevelUp.FirstOrDefault(price => !_resources.CanPay(price)) is { CurrencyItem: { Length: > 0 } missing })
        {
            CostTapped(missing);
            return Result.Ok;
        }
        var onScreen = CancelOnDeselect();
        var answer = await _dragons.LevelUpDragon(Dragon.DragonId, Dragon.Level + 1);
        if (!answer.Success) return answer;
        var (before, after) = (_dragons.BuildDragon(answer.Response.OldDragon), _dragons.BuildDragon(answer.Response.Dragon));
        _analytics.Send(_analytics.DragonsEvents.DragonLevelUpEvent(after, before.Level, Kind.CostOfLevelUpTo(after.Level)));
        if (!onScreen.IsCancellationRequested) await Celebrate(before, after, onScreen);
        return Result.Ok;
    }

    /// <summary>Whoever has left meanwhile hears no more of it.</summary>
    async Task Celebrate(DragonData before, DragonData after, CancellationToken onScreen)
    {
        OnLevelUp?.Invoke();
        try
        {
            await _loop.Delay(MealTime, onScreen);
            await _windows.Ask(new DragonLeveledUpWindow(_windows, before, after), onScreen);
            foreach (var skill in _skillCards.News(before, after))
            {
                if (onScreen.IsCancellationRequested) return;
                await _windows.Ask(skill, onScreen);
            }
            OnLevelUpSeen?.Invoke();
        }
        catch (OperationCanceledException) { }
    }

    /// <summary>Where to get what he eats.</summary>
    public void CostTapped(string item)
    {
        List<LinkButton> links = [];
        if (DragonFood.IsMixed(item)) links.Add(new("dragons.links.mixer", "feature_mixer", () => GoToDragonFoodMixer(item)));
        links.Add(new("dragons.links.tavern", "feature_tavern", GoToTavern));
        _windows.Push(new MissingElementWindow(_windows, "dragons.get_resources_window.header", "dragons.no_resources_window.description", links)).Forget();
    }

    void GoToDragonFoodMixer(string item) => _navigation.OpenMixer(new(MixersFeatureParameters.Type.DRAGON_FOOD, item));

    void GoToTavern() => _feature.GoOn(new() { OpenDragonDetailsWithId = Dragon.DragonId },
        new DragonsFeatureParameters { OpenTab = DragonsFeatureParameters.Tab.TAVERN });

    /// <summary>All his levels.</summary>
    public void StatITapped() => _windows.Push(new DragonLevelsInfoWindow(_windows, Kind.GetStatsForAllLevels(), Dragon.Level)).Forget();

    /// <summary>What becomes of a skill.</summary>
    public void SkillTapped(DragonData.SkillData skill) => _windows.Push(_skillCards.Explain(skill, Dragon)).Forget();
}
