using Thornvale.Heroes.Index.Gifts;

namespace Thornvale.Heroes.Index.Relics;

/// <summary>Shows a relic, whether the player has found it or not, and what the find brings.</summary>
public sealed class RelicsIndexRelicDetailsPanel(LexiconService lexicon, LexiconGifts gifts, WindowStack windowStack, DetailCards cards,
    CreatureWindowManager creatureWindows, GameConfig config) : IChanges
{
    public event Action? OnChange;

    public RelicState SelectedRelic { get; private set; } = null!;
    public RelicData? Relic => config.GetRelicData(SelectedRelic.Id);
    public LexiconGift? Gift => gifts.Of(SelectedRelic);
    /// <summary>The player has turned to another relic.</summary>
    public Action<RelicState>? Chosen { get; set; }

    public RelicsIndexRelicDetailsPanel Show(RelicState relic)
    {
        SelectedRelic = relic;
        if (relic.IsNew) lexicon.ClearNewRelicNotification(relic.Id);
        OnChange?.Invoke();
        return this;
    }

    /// <param name="step">1 for the next relic, -1 for the one before. Behind the last one the first follows.</param>
    public void Swipe(int step)
    {
        var relics = lexicon.Relics;
        var place = relics.Index().First(relic => relic.Item.Id == SelectedRelic.Id).Index;
        Chosen?.Invoke(relics[(place + step + relics.Count) % relics.Count]);
    }

    /// <summary>All that it does at each level.</summary>
    public Task ShowRelicInfoWindow() => Relic is { } relic ? windowStack.Ask(Create("hero.relics.details.title", cards.Of(relic))) : Task.CompletedTask;

    public Task ShowMatchingHeroesWindow() => Relic is { } relic ? windowStack.Ask(CreateHeroes(relic)) : Task.CompletedTask;

    internal GenericContentWindow CreateHeroes(RelicData relic) =>
        Create("index.relic.heroes", new HeroesMatchingToRelicList(relic,
            [.. lexicon.Heroes.Select(hero => hero.Config).Where(relic.Config.Suits).OrderBy(hero => hero.AppearanceId, StringComparer.Ordinal)],
            hero => creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.RELICS_INDEX).Forget()));

    GenericContentWindow Create(string title, object content) =>
        new(windowStack) { Title = title, Content = content, Option1 = ButtonConfigHelper.EmptyCancel("global.buttons.close") };
}
