using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Contracts.Index;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Shop;

namespace Thornvale.Client.Tests.App.Navigation;

public sealed class LinksTests
{
    static readonly IFeatureEntry[] Entries =
    [
        new HeroesFeatureEntry(), new EventsFeatureEntry(), new BattleEventFeatureEntry(), new CalendarsFeatureEntry(), new MarketFeatureEntry(), new ForgeFeatureEntry(),
        new ShopFeatureEntry(), new ScrollsAltarFeatureEntry(), new IndexFeatureEntry(), new CompetitionBattleFeatureEntry(), new SparringBattleFeatureEntry(),
    ];

    public static TheoryData<string, object?> Usable => new()
    {
        { "Heroes", null },
        { "Heroes/LIST?HeroId=12", null },
        { "Heroes/DETAILS?HeroId=12", new HeroesSceneParameters { OpenMode = HeroesSceneParameters.Mode.DETAILS, HeroId = 12 } },
        { "Heroes/1?HeroId=12", new HeroesSceneParameters { OpenMode = HeroesSceneParameters.Mode.DETAILS, HeroId = 12 } },
        { "Heroes/DETAILS?HeroId=abc", new LinkProblem("Invalid 'HeroId' parameter, reverting to default") },
        { "Heroes/DETAILS", new LinkProblem("Missing 'HeroId' parameter, reverting to default") },
        { "Heroes/details?HeroId=12", new LinkProblem("Failed to parse OpenMode from details, reverting to default") },
        { "Heroes/99?HeroId=12", new LinkProblem("Failed to parse OpenMode from 99, reverting to default") },
        { "Events/DETAILS?EventId=harvest", new EventsParameters { OpenMode = EventsParameters.Mode.DETAILS, EventId = "harvest" } },
        { "Events/DETAILS", new LinkProblem("Missing 'EventId' parameter, reverting to default") },
        { "BattleEvent?EventId=harvest&TabId=shop", new BattleEventParameters { EventId = "harvest", TabId = "shop" } },
        { "CalendarsScene/spring", new CalendarsSceneParameters { StartCalendarId = "spring" } },
        { "Market/GUILD_MARKET", new MarketSceneParameters { TabId = MarketPanelTab.GUILD_MARKET } },
        { "ForgeScene/nonsense", new ForgeSceneParameters() },
        { "Shop/ENERGY", new ShopSceneParameters { OpenMode = ShopSceneParameters.Mode.ENERGY } },
        { "Shop", new ShopSceneParameters() },
        { "ScrollsAltarScene/FUSIONS/legend", new AltarSceneParameters { TabId = AltarPageIndex.FUSIONS, RecipeId = "legend" } },
        { "Index", new IndexParameters() },
        { "Index/FACTION_HEROES_LIST?Faction=SLAVIC", new IndexParameters { OpenHeroesMode = IndexParameters.HeroesMode.FACTION_HEROES_LIST, Faction = CreatureFaction.SLAVIC } },
        { "Index/HERO_DETAILS?HeroId=", new LinkProblem("Missing 'HeroId' parameter, reverting to default") },
        { "Competition?BattleId=battle01.1", new CompetitionBattleParameters { BattleConfigId = "battle01.1" } },
        { "Sparring?SparringTeamId=12", new SparringBattleParameters { SparringTeamId = "12" } },
    };

    [Theory]
    [MemberData(nameof(Usable))]
    public void A_link_says_what_a_feature_opens_with(string link, object? expected) => Assert.Equal((true, expected), Read(link));

    [Theory]
    [InlineData("BattleEvent")]
    [InlineData("Competition")]
    [InlineData("Sparring?SparringTeamId=")]
    public void A_link_without_the_battle_opens_none(string link) => Assert.False(Read(link).Usable);

    static (bool Usable, object? Parameters) Read(string link)
    {
        var (path, query) = link.Split('?') is [var before, var after] ? (before.Split('/'), after.Split('&')) : (link.Split('/'), []);
        var usable = Entries.Single(entry => entry.Name == path[0])
            .ResolveParameters(path[1..], [.. query.Select(part => new NavigationManager.Parameter(part.Split('=')[0], part.Split('=')[1]))], out var parameters);
        return (usable, parameters);
    }
}
