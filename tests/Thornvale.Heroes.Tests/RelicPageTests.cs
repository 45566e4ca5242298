using Thornvale.Client.Contracts.Heroes;
using Thornvale.Heroes.Relics;
using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A player shares out his relics, with the real server.</summary>
public sealed class RelicPageTests() : HeroPageTests(Mode.RELICS, (game, player) =>
{
    game.Server.Get<Prizes>().Give(player, [new() { Name = "feather", Amount = 1 }, new() { Name = "compass", Amount = 1 }, new() { Name = "relic_upgrade_material", Amount = 5 }]);
    foreach (int id in player.State.HeroCollection.Keys) game.Server.Get<HeroRecords>().Change(player, id, hero => hero.Ascension = id == HeroId ? 3 : 4);
})
{
    HeroesRelicsPanel Page => _game.App.Get<HeroesRelicsPanel>();
    Creature Hero(int id) => State.HeroCollection.GetItem(id)!;
    int IdOf(string relic) => State.RelicsCollection.AllItems.First(owned => owned.ConfigId == relic).Id;

    [Fact]
    public void A_relic_is_worn_polished_and_handed_on()
    {
        int feather = IdOf("feather");
        _game.Do(() => Page.SelectRelicAction(feather));
        _game.Click("Equip");
        _game.Until(() => Hero(HeroId).Relic?.Id == feather);
        _game.Run(.2);
        _game.Click("Take off"); // the second half of a double click
        _game.Run(1);
        Assert.Equal(feather, Hero(HeroId).Relic?.Id);

        _game.Click("Upgrade");
        var window = Window<RelicUpgradeWindow>();
        Assert.True(window.CanPay);
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "Upgrade").Object);
        _game.Game.Input.GoBack(); // too late
        _game.Until(() => window.Relic.Level > 0);
        _game.Run(.5);
        Assert.Equal((1, false, window), (Hero(HeroId).Relic!.Level, window.CanPay, _game.Windows.TopModel));
        _game.Do(window.Close);
        _game.Run(.5);

        _game.Do(() => _game.App.Get<CreatureWindowManager>().OpenPlayerHeroWindow(HeroId, CreatureWindowLocation.HERO_COLLECTION).Forget());
        var hero = Window<CreatureWindow>();
        _game.Game.Input.Click(_game.Shown<CreatureWindowBody>().Single().Object.GetAllInChildren<Client.Ui.Widgets.ItemIcon>().First(icon => icon.Object.Active).Object);
        var card = Assert.IsType<DetailCard>(Window<GenericContentWindow>().Content);
        Assert.Equal(("relic_feather.name", "+1", 1), (card.Name, card.Look!.Amount, card.Levels.Last(level => level.Reached).Level));
        _game.Do(_game.Game.Input.GoBack);
        _game.Until(() => _game.Windows.TopModel == hero);
        _game.Run(.5);
        _game.Do(hero.Close);
        _game.Run(.5);

        // To another hero, who takes it from the first one.
        int other = State.HeroCollection.Keys.First(id => id != HeroId);
        _game.Do(() => Page.SwitchToHeroSelection().Forget());
        _game.Until(() => _game.App.Get<HeroesScene>().Place is { Mode: Mode.SELECT_HERO, Source: ChangeHeroPanelSource.RELIC });
        _game.Run(.5);
        _game.Do(() => _game.App.Get<ChangeHeroPanel>().SelectHero(other));
        _game.Click("This one");
        _game.Until(() => Page.HeroId == other);
        _game.Run(1);
        _game.Do(() => Page.SelectRelicAction(feather));
        _game.Click("Equip");
        Confirm();
        _game.Until(() => Hero(other).Relic?.Id == feather);
        Assert.Null(Hero(HeroId).Relic);

        _game.Do(_game.Game.Input.GoBack); // past the choice of heroes
        _game.Run(1);
        Assert.NotEqual(Mode.SELECT_HERO, _game.App.Get<HeroesScene>().Place?.Mode);
    }

    [Fact]
    public void Who_cannot_wear_a_relic_learns_why()
    {
        Assert.Equal(["hero.relics.available_relics.label", "hero.relics.unavailable_relics.label"], Page.Sections.Select(section => section.Key));
        _game.Do(() => Page.SelectRelicAction(IdOf("compass")));
        _game.Click("Equip");
        Assert.Contains("Mage", Window<GenericContentWindow>().MessageParameters![0]);
    }
}
