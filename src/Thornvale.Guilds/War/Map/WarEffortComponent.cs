using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Guilds.War;

/// <summary>Both guilds, with their points as one bar that they share.</summary>
public sealed class WarEffortComponent : Component
{
    const float SlideTime = .5f;

    [SceneField] ImageFromBundle2 _playerBanner = null!, _opponentBanner = null!;
    [SceneField] Text _playerName = null!, _opponentName = null!, _playerPoints = null!, _opponentPoints = null!;
    [SceneField] SceneObject _opponentGlow = null!;
    [SceneField] RectTransform _split = null!, _playerBar = null!, _opponentBar = null!;
    [Inject] LocalizationManager _texts = null!;
    float? _share;

    public void SetPlayer(string name, string banner) => SetGuild(_playerName, _playerBanner, name, banner);

    /// <summary>Empty texts for one who is not known yet.</summary>
    public void SetOpponent(string name, string banner) => SetGuild(_opponentName, _opponentBanner, name.Length > 0 ? name : _texts.GetText("guild_war.matchmaking.enemy_found"), banner);

    public void SetupPreWar(int playerPoints)
    {
        SetPoints(playerPoints, 0);
        _opponentBar.Object.SetActive(false);
        _opponentGlow.SetActive(false);
        (_opponentPoints.Value, _opponentName.Value) = ("", "");
        _opponentBanner.Object.SetActive(false);
        MoveTo(.5f);
    }

    public void SetupWar(int playerPoints, int opponentPoints)
    {
        SetPoints(playerPoints, opponentPoints);
        _opponentBar.Object.SetActive(true);
        _opponentGlow.SetActive(true);
        MoveTo(playerPoints + opponentPoints > 0 ? (float)playerPoints / (playerPoints + opponentPoints) : .5f);
    }

    /// <summary>How a war has ended.</summary>
    public void Setup(WarResultData result)
    {
        var (own, opponent) = (result.GuildsResults.GetValueOrDefault(result.UserGuildId), result.GuildsResults.FirstOrDefault(guild => guild.Key != result.UserGuildId).Value);
        SetPlayer(own?.Name ?? "", own?.Banner ?? "");
        if (opponent == null)
        {
            SetupPreWar(own?.Points ?? 0);
            return;
        }
        SetOpponent(opponent.Name, opponent.Banner);
        SetupWar(own?.Points ?? 0, opponent.Points);
    }

    void SetPoints(int player, int opponent) => (_playerPoints.Value, _opponentPoints.Value) = (_texts.FormatAsNumber(player), _texts.FormatAsNumber(opponent));

    static void SetGuild(Text text, ImageFromBundle2 picture, string name, string banner)
    {
        text.Value = Text.Escape(name);
        picture.Object.SetActive(banner.Length > 0);
        if (banner.Length > 0) picture.Setup(AssetPaths.GuildBanner(banner));
    }

    void MoveTo(float share)
    {
        if (share == _share) return;
        Tweens.Current.Kill(this);
        if (_share is { } before) Tween.Value(before, share, SlideTime, Split).For(this);
        else Split(share);
    }

    void Split(float share)
    {
        _share = share;
        (_split.AnchorMin, _split.AnchorMax) = (new(share, .5f), new(share, .5f));
        _playerBar.AnchorMax = new(share, 1);
        _opponentBar.AnchorMin = new(share, 0);
    }
}
