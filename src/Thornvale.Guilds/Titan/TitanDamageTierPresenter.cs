namespace Thornvale.Guilds;

/// <summary>A chest, the damage that it asks for, and what it holds. The one that was earned glows.</summary>
public sealed class TitanDamageTierPresenter : Component
{
    [SceneField] SceneObject _halo = null!;
    [SceneField] Image _chest = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _damage = null!;
    [SceneField] PrizeList _prizes = null!;
    [SceneField] SignButton _info = null!;
    [Inject] IAssets _assets = null!;
    [Inject] ItemTooltipHelper _items = null!;
    Func<Task>? _showInfo;

    public void Setup(GuildTitanDamageTier tier, GuildTitanRewardsPanel panel)
    {
        _showInfo = () => panel.DisplayRewards(tier);
        _halo.SetActive(tier == panel.Reached);
        _chest.Sprite = _assets.Get<Sprite>(TitanRewards.GetPicture(tier.Tier));
        _name.IDS = panel.NameOf(tier);
        _damage.Value = panel.DamageOf(tier);
        _prizes.SetPrizeList(tier.Rewards, prize => _items.OpenItemWindowAsync(prize, CreatureWindowLocation.GUILD).Forget());
    }

    protected override void Awake() => _info.Subscribe(() => _showInfo?.Invoke() ?? Task.CompletedTask);
}
