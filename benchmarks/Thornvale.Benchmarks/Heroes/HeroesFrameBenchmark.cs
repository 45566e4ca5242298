using BenchmarkDotNet.Attributes;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Heroes;
using Thornvale.Heroes.Collection;
using Thornvale.Heroes.Collection.Storages;
using Thornvale.Heroes.Details;
using Thornvale.Server.Players;
using Thornvale.Server.Summoning;
using Thornvale.Stage;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Benchmarks.Heroes;

/// <summary>A player with 160 heroes and 500 pieces of gear leafs through his pages, while replies of the server arrive. No frame should take more than 33 ms.</summary>
public class HeroesFrameBenchmark : GameFrames
{
    const int Heroes = 160, Gear = 500;

    public enum Visit { COLLECTION, DETAILS, EQUIPMENT, STORAGE }

    [ParamsAllValues]
    public Visit Page { get; set; }

    HeroesScene Scene => Game.App.Get<HeroesScene>();
    HeroesListPanel List => Game.App.Get<HeroesListPanel>();
    HeroesDetailsPanel Details => Game.App.Get<HeroesDetailsPanel>();

    protected override void Prepare()
    {
        Game.OnServer(Enrich);
        Game.Do(() => Game.App.Get<ApplicationNavigation>().OpenHeroes());
        Game.Until(() => Scene.Place != null);
        Game.Do(() => Scene.OpenHeroDetailsAsync(List.SortedHeroesIds[0]).Forget());
        Game.Do(() => Details.SetHeroLocked(true).Forget()); // the reply brings all the others
        Game.Until(() => Game.App.Get<Gamestate>().HeroCollection.Keys.Length == Heroes);
        Game.Do(() => Leaf().Forget());
        for (var frame = 0; frame < 300; frame++) DrawFrame(); // once everything has been seen
    }

    void Enrich(PlayerRequest player)
    {
        player.Change(s => s.HeroCollection).StorageCapacity = [Heroes, Heroes];
        player.Change(s => s.GearCollection).Capacity = Gear;
        var pool = player.Config.GetPool("scroll_bronze").ToArray();
        int heroes = Heroes - player.State.HeroCollection.Keys.Length, gear = Gear - player.State.GearCollection.Keys.Length;
        Game.Server.Get<Prizes>().Give(player,
        [
            .. Enumerable.Range(0, heroes).Select(number => new RewardItem { Name = pool[number % pool.Length].CreatureConfigId, Amount = 1 }),
            new PotentialGearSetRewardItem
            {
                Name = "gear_chest", Amount = gear, Sets = [.. player.Config.GearSetConfig.Select(set => set.SetConfigId)], StarsMin = 1, StarsMax = 6,
                Rarities = [.. Enum.GetValues<CreatureRarity>()[1..]],
            },
        ], announce: false);
    }

    /// <summary>Twice a second the player does something.</summary>
    async Task Leaf()
    {
        Action[] actions = Page switch
        {
            Visit.COLLECTION => [OpenList, () => List.SortBy(SortHeroesBy.NAME), Lock, () => List.SortBy(SortHeroesBy.POWER)],
            Visit.DETAILS => [OpenHero, () => Details.Swipe(1), Lock, OpenList],
            Visit.EQUIPMENT => [() => Scene.Open(new(Mode.EQUIPMENT, List.SortedHeroesIds[0])).Forget(), Lock, OpenHero],
            _ => [() => Scene.OpenStorageAsync().Forget(), () => Move(List.StorageTab.BaseCollection), () => Move(List.StorageTab.StorageCollection), OpenList],
        };
        for (var next = 0; ; next++)
        {
            actions[next % actions.Length]();
            await Game.Game.Loop.Delay(.5f, UntilTheEnd);
        }
    }

    void OpenList() => Scene.OpenListAsync().Forget();
    void OpenHero() => Scene.OpenHeroDetailsAsync(List.SortedHeroesIds[0]).Forget();
    void Lock() => Details.SetHeroLocked(!Details.IsLocked).Forget();

    void Move(StorageSide side)
    {
        foreach (var card in side.SortedCards.OfType<OwnHero>().Take(3).ToArray()) side.SelectHero(card.Hero.Id);
        List.StorageTab.ConfirmAction().Forget();
    }
}
