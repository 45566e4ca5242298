using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Resources;

/// <summary>Shows how much the player has of everything that raises heroes and dragons.</summary>
public sealed class GameResourcesWindow(WindowStack windows, ItemTooltipHelper details, ActiveFeaturesService switches,
    LocalizationManager texts, Gamestate gamestate, GameConfig config, SignalBus signals) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public GenericTabBar TabBar => field ??= new(tab => SwitchTab((CardAssetsTab)tab), "resources.tab.heroes", "resources.tab.dusts", "resources.tab.dragons");
    public CardAssetsTab CurrentTab { get; private set; }

    public IReadOnlyList<ResourceGroup> Groups => CurrentTab switch
    {
        CardAssetsTab.DUSTS => [Group("resources.dusts", DustUtils.Kinds.SelectMany(kind => DustUtils.Sizes, (kind, size) => $"{kind}_{size}"))],
        CardAssetsTab.DRAGON =>
        [
            Group("resources.dragons.meats", DragonFood.Meats), Group("resources.dragons.fruits", DragonFood.Fruits),
            Group("resources.dragons.essence", ["dragon_essence"]),
        ],
        _ => [.. Heroes().Where(group => group.Cards.Count > 0)],
    };

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    /// <summary>Opens it there, or turns to that tab when it is open.</summary>
    public Task Open(CardAssetsTab tab)
    {
        TabBar.Buttons[(int)CardAssetsTab.DRAGON].Visible = switches.IsFeatureActive(Features.DRAGONS);
        SwitchTab(tab);
        return windows.TopModel == this ? Task.CompletedTask : windows.Push(this);
    }

    public void SwitchTab(CardAssetsTab tab)
    {
        CurrentTab = tab;
        TabBar.SelectTab((int)tab);
        OnChange?.Invoke();
    }

    public Task OpenItemWindow(ResourceCard card) =>
        details.OpenItemWindowAsync(new RewardItem { Name = card.Name, Amount = card.Amount }, CreatureWindowLocation.GAME_RESOURCES);

    public void Close() => windows.Close(this).Forget();

    IEnumerable<ResourceGroup> Heroes()
    {
        yield return new("resources.heroes.experience",
            [.. config.ExperienceConfig.GetAllAvailable().Select(item => Card(item.Name, texts.FormatAsShortNumber(item.ExperienceSameColor, withSign: true)))]);
        yield return Group("resources.heroes.food", config.ascensionItemsConfig.Select(food => food.Name));
        var isAstral = config.SkillbooksConfig.Skillbooks.ToLookup(book => book.WorkingColors?.Contains(TileColor.NEUTRAL) == true, book => book.Id);
        yield return Group("resources.heroes.books", isAstral[false]);
        yield return Group("resources.heroes.astral_books", isAstral[true]);
        if (switches.IsFeatureActive(Features.HERO_SKILL_TREE))
            yield return Group("resources.heroes.jars", config.GlobalHeroSkillTreeConfig.SacrificeItemConfigs.Select(jar => jar.Id));
    }

    ResourceGroup Group(string title, IEnumerable<string> items) => new(title, [.. items.Select(item => Card(item))]);
    ResourceCard Card(string item, string note = "") => new(item, gamestate.GameItems.GetAmount(item), note);
}
