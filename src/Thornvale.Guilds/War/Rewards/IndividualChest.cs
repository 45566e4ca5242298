namespace Thornvale.Guilds.War;

/// <summary>The player's own chest, with what is always in it and what may be.</summary>
public sealed record IndividualChest(IReadOnlyList<RewardItem> Granted, IReadOnlyList<RewardItem> Random);

public sealed class IndividualChestPresenter : PanelBase<IndividualChest>
{
    [SceneField] PrizeList _granted = null!, _random = null!;
    [SceneField] SceneObject _luck = null!;
    [Inject] ItemTooltipHelper _items = null!;

    protected override void BindModel()
    {
        _granted.SetPrizeList(Model.Granted, ShowPrize);
        _random.SetPrizeList(Model.Random, ShowPrize);
        _luck.SetActive(Model.Random.Count > 0);
    }

    void ShowPrize(RewardItem prize) => _items.OpenItemWindowAsync(prize, CreatureWindowLocation.GUILD_WAR).Forget();
}
