namespace Thornvale.Battles.Statistics;

/// <summary>Somebody, and what he has dealt, taken and healed.</summary>
public sealed class StatsCard : Component
{
    [SceneField] HeroCard _card = null!;
    [SceneField] SceneObject _taken = null!;
    [SceneField] StatsFigure _damage = null!, _defence = null!, _heal = null!;
    [SceneField] Sprite _boosters = null!, _fallen = null!;
    [SceneField] Button _button = null!;
    [Inject] IAssets _assets = null!;

    public Action? Clicked { get; set; }

    protected override void Awake() => _button.Clicked += () => Clicked?.Invoke();

    public void Setup(StatsEntry entry, bool detailed)
    {
        ShowWho(entry);
        var (data, most) = (entry.Data, entry.Most);
        _taken.SetActive(entry.Creature != null); // nobody hits dragons and boosters
        _damage.Setup(detailed, data.DealtDamage, data.DealtDamageBySkill, data.DealtDamageByBlock, data.DealtDamageByStatus, most.DealtDamage);
        _defence.Setup(detailed, data.ReceiveDamage, data.ReceiveDamageBySkill, data.ReceiveDamageByBlock, data.ReceiveDamageByStatus, most.ReceiveDamage);
        _heal.Setup(detailed, data.Healed, data.HealedBySkill, data.HealedByBlock, data.HealedByStatus, most.Healed);
    }

    void ShowWho(StatsEntry entry)
    {
        _button.Interactable = entry.Creature != null || entry.Dragon != null;
        _card.State = entry.Data.Alive ? CardState.Normal : CardState.Off;
        _card.Mark = entry.Data.Alive ? null : _fallen;
        if (entry.Creature is { } creature)
        {
            _card.Portrait = _assets.Get<Sprite>(AssetPaths.Avatar(creature.AppearanceId));
            (_card.TileColor, _card.Rarity, _card.Level) = (creature.Color, creature.Rarity, creature.Level);
            (_card.Stars, _card.Awakened, _card.BloodStars) = (creature.Ascension, creature.Awakening, creature.BloodStars);
        }
        else if (entry.Dragon is { } dragon)
        {
            _card.Portrait = _assets.Get<Sprite>(AssetPaths.Avatar(DragonLook.Find(_assets, dragon)));
            (_card.TileColor, _card.Rarity, _card.Level) = (dragon.Color, CreatureRarity.LEGENDARY, dragon.Level);
            (_card.Stars, _card.Awakened, _card.BloodStars) = (dragon.Stars, 0, 0);
        }
        else
        {
            _card.Portrait = entry.Booster is { } booster ? _assets.Get<Sprite>(AssetPaths.ItemIcon(booster.BoosterIconId)) : _boosters;
            (_card.TileColor, _card.Rarity) = (TileColor.PURPLE, CreatureRarity.COMMON);
            (_card.Level, _card.Stars, _card.Awakened, _card.BloodStars) = (0, 0, 0, 0);
        }
    }
}
