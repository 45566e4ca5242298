namespace Thornvale.Guilds;

/// <summary>A titan of one rank: the banner tells its level, beside it stand the best chests of the guild and of a member.</summary>
public sealed class GuildTitanLeagueItemPresenter : Component
{
    [SceneField] SceneObject _halo = null!, _own = null!, _member = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _level = null!, _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] PrizeList _guildPrizes = null!, _individualPrizes = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] ItemTooltipHelper _items = null!;

    /// <param name="player">Only where his guild is.</param>
    public void Setup(GuildTitanTierPotentialRewards league, ProfileInfo? player)
    {
        _halo.SetActive(player != null);
        _own.SetActive(player != null);
        _member.SetActive(player == null);
        if (player != null)
        {
            _player.Setup(player);
            _name.Value = Text.Escape(player.Username);
        }
        _level.Value = _texts.FormatAsRawNumber(league.Level);
        _stars.Count = league.Ascension;
        _guildPrizes.SetPrizeList(league.GuildRewards.OrderBy(KindOf), ShowPrize);
        _individualPrizes.SetPrizeList(league.IndividualRewards.OrderBy(KindOf), ShowPrize);
    }

    /// <summary>The same things stand below each other in all leagues.</summary>
    int? KindOf(RewardItem prize) => _config.GameItemsConfig.GetType(prize.Name)?.SortValue;

    void ShowPrize(RewardItem prize) => _items.OpenItemWindowAsync(prize, CreatureWindowLocation.GUILD).Forget();
}
