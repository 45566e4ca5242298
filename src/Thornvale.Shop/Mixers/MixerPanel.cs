using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>Stirs dust or dragon food until it is something better, with a tab for each way to do it.</summary>
public sealed class MixerPanel : SelectableModelBase, IChanges
{
    readonly Mixer[] _mixers;
    readonly Gamestate _gamestate;
    readonly SignalBus _signals;
    readonly ToastManager2 _toasts;
    readonly NotEnoughResources _notEnough;
    readonly MixItemsMessage _message;
    readonly BackButtonManager _back;
    readonly AnalyticsManager _analytics;
    readonly ButtonConfig _button = new() { Appearance = ButtonConfig.AppearanceType.PURCHASE, DoubleLine = true };

    public MixerPanel(MixersFeatureParameters wanted, GameConfig config, Gamestate gamestate, SignalBus signals, ToastManager2 toasts, NotEnoughResources notEnough,
        MixItemsMessage message, BackButtonManager back, AnalyticsManager analytics, ApplicationNavigation navigation, WebContent help)
    {
        (_gamestate, _signals, _toasts, _notEnough, _message, _back, _analytics, Help) = (gamestate, signals, toasts, notEnough, message, back, analytics, help);
        help.SetTargetContent(WebViewHelpContent.AWAKENING_MIXER);
        var isFood = wanted.MixerType == MixersFeatureParameters.Type.DRAGON_FOOD;
        _mixers = [.. MixerTable.All.Where(table => table.Type == MixersFeatureParameters.Type.DRAGON_FOOD == isFood)
            .Select(table => new Mixer(table, config.MixersConfig, wanted.NeededItem))];
        Mixer = _mixers.Where(mixer => mixer.Table.Type == wanted.MixerType).OrderByDescending(mixer => mixer.Makes).First();
        TabBar = new(RequestTab, _mixers.Select(mixer => mixer.Table.Label));
        BottomBar = new(ApplicationFeatures.MIXERS, navigation, analytics, new CustomButton(Mix, _button, () => MixDisabledTapped().Forget()));
        Batches.OnChange += _ => Refresh();
        Restart();
    }

    public event Action? OnChange;
    /// <summary>The player has made this.</summary>
    public event Action<string>? Mixed;

    public WebContent Help { get; }
    public GenericTabBar TabBar { get; }
    public CustomActionBottomBar BottomBar { get; }
    public Mixer Mixer { get; private set; }
    public ValueSelector Batches { get; } = new(1, 1);

    public MixerConfig Recipe => Mixer.Recipe;
    /// <summary>So often can the player make it, whatever it costs.</summary>
    public int MaxBatches => Recipe.InputItem.Amount == 0 ? 0 : Owned(Recipe.InputItem.Name) / Recipe.InputItem.Amount;
    Price Price => Recipe.Price with { Cost = Recipe.Price.Cost * Batches.CurrentValue };

    public int Owned(string item) => _gamestate.GameItems.GetAmount(item);

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(() => Batches.SetNewMaxValue(MaxBatches, Batches.CurrentValue)));
        Report(MixerEvents.MixerAction.View, Recipe, Batches.CurrentValue);
    }

    public void SelectCategory(int category)
    {
        if (category == Mixer.CategoryIndex) return;
        Mixer.SelectCategory(category);
        Remember();
        Restart();
    }

    public void SelectItem(int item)
    {
        if (item == Mixer.ItemIndex) return;
        if (!Mixer.SelectItem(item))
        {
            _toasts.Show(new Toast { Description = Mixer.Table.CannotSelect });
            return;
        }
        Remember();
        Restart();
    }

    void RequestTab(int tab)
    {
        if (_mixers[tab] == Mixer) return;
        Mixer = _mixers[tab];
        Remember();
        Restart();
        Report(MixerEvents.MixerAction.View, Recipe, Batches.CurrentValue);
    }

    /// <summary>Who returns finds it as it is.</summary>
    void Remember() => _back.SetActiveFeature(ApplicationFeatures.MIXERS, new MixersFeatureParameters(Mixer.Table.Type, Recipe.OutputItem.Name));

    async Task<Result> Mix()
    {
        var (recipe, batches) = (Recipe, Batches.CurrentValue);
        var answer = await _message.DecideAsync(new() { MixId = recipe.MixId, SelectedBatches = batches });
        if (!answer.Success) return answer;
        Report(MixerEvents.MixerAction.Mix, recipe, batches);
        Mixed?.Invoke(recipe.OutputItem.Name);
        Restart();
        return Result.Ok;
    }

    async Task MixDisabledTapped()
    {
        if (MaxBatches < 1) _toasts.Show(new Toast { Description = "dragons.resources_mixer.cannot_convert.toast" });
        else await _notEnough.Covers(Price, "DRAGON_FOOD_MIXER");
    }

    /// <summary>Something else is stirred now.</summary>
    void Restart()
    {
        TabBar.SelectTab(Array.IndexOf(_mixers, Mixer));
        Batches.SetNewMaxValue(MaxBatches);
    }

    void Refresh()
    {
        (_button.Label, _button.Price, _button.Currency) = (Mixer.Table.MixButton, Price.Cost, Price.CurrencyItem);
        _button.Enabled = MaxBatches > 0 && _notEnough.CanPay(Price);
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    void Report(MixerEvents.MixerAction action, MixerConfig recipe, int batches) =>
        _analytics.Send(_analytics.MixerEvents.MixerEvent(action, Mixer.Table.ReportedAs, recipe.InputItem, recipe.OutputItem, batches));
}
