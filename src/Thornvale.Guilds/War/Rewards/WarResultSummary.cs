using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>What a war has brought the player and his guild, and who was best on either side.</summary>
public sealed class WarResultSummary : Component
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _playerName = null!, _userPoints = null!, _commonChests = null!, _treasureChests = null!;
    [SceneField] Image _commonChest = null!, _treasureChest = null!;
    [SceneField] MvpPlayerComponent _mvp = null!, _svp = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ActiveFeaturesService _features = null!;
    [Inject] IAssets _assets = null!;
    [Inject] GuildWarService _war = null!;
    [Inject] WarMemberWindows _members = null!;

    protected override void Awake() => _player.Subscribe(() => _members.Open(_war.CurrentUserId));

    public void Setup(WarResultData result)
    {
        var player = result.PlayerResults?.Member?.Profile ?? _war.GetPlayerDetails(_war.CurrentUserId).Profile ?? new();
        _player.Setup(player);
        _playerName.Value = Text.Escape(player.Username);
        _userPoints.Value = _texts.FormatAsNumber(result.UserPoints);
        var isDamaged = result.Status is BattleStatus.DRAW or BattleStatus.LOSS && _features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM);
        _commonChest.Sprite = _assets.Get<Sprite>(GuildWarSingleReward.GetPicture(isTreasure: false, isOpen: false, isDamaged));
        _treasureChest.Sprite = _assets.Get<Sprite>(GuildWarSingleReward.GetPicture(isTreasure: true, isOpen: false, isDamaged));
        _commonChests.Value = _texts.FormatAsNumber(result.CommonChestAmount, withSign: true);
        _treasureChests.Value = _texts.FormatAsNumber(result.TreasureChestAmount, withSign: true);
        var isDraw = result.Status == BattleStatus.DRAW;
        _mvp.Setup(isDraw ? "guild_war.result.our_best" : "guild_war.result.mvp", result.Mvp);
        _svp.Setup(isDraw ? "guild_war.result.their_best" : "guild_war.result.svp", result.Svp);
    }

    /// <summary>The key of one word for it.</summary>
    public static string GetTitle(WarResultData result) => result.Status switch
    {
        BattleStatus.WON => "guild_war.finish.won",
        BattleStatus.LOSS => "guild_war.finish.lost",
        _ => result.GuildsResults.Count < 2 ? "guild_war.finish.no_foe" : "guild_war.finish.draw",
    };
}
