using Thornvale.Client.Services.Filters;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Tests.App;

public sealed class FilterWindowTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("A", "A")]
    [InlineData("AA", "")]
    [InlineData("AB", "AB")]
    [InlineData("ABC", "")] // all of them is no restriction
    [InlineData("ABCB", "B")]
    public void Values_are_chosen_together_until_all_are(string clicks, string selected)
    {
        FilterSection<char> section = new("", ['A', 'B', 'C']);
        foreach (var click in clicks) section.ButtonClicked(click);
        Assert.Equal(selected, string.Concat(section.Selected));
        Assert.Equal(selected.Length > 0 ? selected : "ABC", string.Concat(section.ActiveFilters));
    }

    [Fact]
    public void Defaults_are_known_by_their_values()
    {
        FilterSection<char> section = new("", ['A', 'B', 'C', 'D'], ['A', 'B']);
        section.Select("CD");
        section.ButtonClicked('C');
        Assert.Equal("D", string.Concat(section.Selected));
        FilterSection<char> boxes = new("", ['A'], []);
        boxes.ButtonClicked('A');
        Assert.Equal("A", string.Concat(boxes.Selected));
        FilterSection<char> single = new("", ['A', 'B']) { SingleChoice = true };
        single.ButtonClicked('A');
        single.ButtonClicked('B');
        Assert.Equal("B", string.Concat(single.Selected));
    }

    [Fact]
    public void Only_saving_changes_a_filter()
    {
        var config = _game.App.Get<GameConfig>();
        foreach (var (id, role) in new[] { ("nyx", CreatureClass.MAGE), ("sylvenna", CreatureClass.RANGER), ("barley", CreatureClass.HEALER) })
        {
            config.CreaturesConfig.Creatures.Add(new() { CreatureConfigId = id, Class = role });
            config.GameItemsConfig.AddType(new(GameItemCategory.HERO, id, 0, false, 0, false));
        }
        HeroesFilterSet filter = new() { SelectedColors = { TileColor.RED } };
        HeroesFilterOptionsSaver saver = new();
        bool? saved = null;
        void Open() => _game.Do(async () => saved = await _game.App.Get<FilterWindowManager>().CreateHeroesFilterWindowDefault(filter, FiltersSource.ARENA, saver).Choose());

        Open();
        _game.Run(1);
        Assert.DoesNotContain("Warrior", _game.Texts()); // there is none
        _game.Click("Mage");
        _game.Click("Clear");
        _game.Click("Ranger");
        _game.Game.Input.GoBack();
        _game.Run(1);
        Assert.False(saved);
        Assert.Equal([TileColor.RED], filter.SelectedColors);
        Assert.Empty(filter.SelectedClasses);

        Open();
        _game.Run(1);
        _game.Click("Mage");
        _game.Click("Apply");
        _game.Run(1);
        Assert.True(saved);
        Assert.Equal([CreatureClass.MAGE], filter.SelectedClasses);
    }
}
