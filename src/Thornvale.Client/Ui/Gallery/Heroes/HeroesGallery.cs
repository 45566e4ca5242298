using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: heroes on their cards in all states, and every kind of item.</summary>
public sealed class HeroesGallery : Component
{
    [SceneField] GridCollectionHeroCard[] _cards = [];
    [SceneField] ExpandCardPresenter _expand = null!;
    [SceneField] HeroWithStatsCardPresenter[] _fighters = [];
    [SceneField] TimeRecordPresenter _best = null!;
    [SceneField] EnemyIcon[] _enemies = [];
    [SceneField] RectTransform _items = null!;
    [SceneField] Template _icon = null!;
    [Inject] GameConfig _config = null!;
    [Inject] Gamestate _gamestate = null!;

    protected override void Awake()
    {
        var heroes = GallerySamples.Heroes(_config);
        _gamestate.NotificationCollection.SetItem(1, new() { Id = 1, Details = new HeroListNotificationDetails { HeroId = "1" } });
        CapturingFeature[][] locks = [[], [], [CapturingFeature.TITAN_EXHAUSTED], [CapturingFeature.TAVERN_MISSION, CapturingFeature.HERO_LOCKED]];
        foreach (var (index, card) in _cards.Index())
        {
            card.Setup(heroes[index]);
            card.LockedCard.Setup(locks[index], wake: () => Task.FromResult(Result.Ok), price: new(3, "apple"));
        }
        heroes[0].LockedBy = [CapturingFeature.HERO_LOCKED, CapturingFeature.PVP_DEFENDER];
        _cards[0].LockedIcons.Setup(heroes[0]);
        _cards[1].Card.State = CardState.Selected;
        _expand.Setup(5, new(150, "gold"));
        foreach (var (index, fighter) in _fighters.Index())
        {
            var hero = heroes[index];
            fighter.Setup(new()
            {
                Creature = new() { CreatureConfig = hero.CreatureConfigId, Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = index },
                DealtDamage = (uint)(12340 / (index + 1)), ReceiveDamage = (uint)(2200 * index), Healed = 900,
            }, 12340, 4400, 3600, null, isDead: index == 2);
        }
        _best.Setup(11, 118);
        CreatureSize[] sizes = [CreatureSize.NORMAL, CreatureSize.SEMI_BOSS, CreatureSize.BOSS, CreatureSize.TITAN];
        foreach (var (index, enemy) in _enemies.Index())
            enemy.Setup(new() { AppearanceId = heroes[index].AppearanceId, Color = heroes[index].Color, Level = 12 * index + 1, Size = sizes[index] });
        foreach (var item in GallerySamples.Items(_config))
        {
            var icon = _icon.Instantiate<ItemIcon>(_items.Object);
            icon.Setup(item);
            icon.Off = item.Status == RewardStatus.LOST;
        }
    }
}
