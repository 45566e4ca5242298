using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Both guilds, with their points as one bar that they share.</summary>
public sealed class WarEffortComponent : Component
{
    [SceneField] ImageFromBundle2 _playerBanner = null!, _opponentBanner = null!;
    [SceneField] Text _playerName = null!, _opponentName = null!;
    [SceneField] SceneObject _opponentGlow = null!;
    [SceneField] WarBar _points = null!;
    [Inject] LocalizationManager _texts = null!;

    public void SetPlayer(string name, string banner) => SetGuild(_playerName, _playerBanner, name, banner);

    /// <summary>Empty texts for one who is not known yet.</summary>
    public void SetOpponent(string name, string banner) =>
        SetGuild(_opponentName, _opponentBanner, name.Length > 0 ? name : _texts.GetText("guild_war.matchmaking.enemy_found"), banner);

    public void SetupPreWar(int playerPoints)
    {
        _points.Show(playerPoints, null);
        _opponentGlow.SetActive(false);
        _opponentName.Value = "";
        _opponentBanner.Object.SetActive(false);
    }

    public void SetupWar(int playerPoints, int opponentPoints)
    {
        _points.Show(playerPoints, opponentPoints);
        _opponentGlow.SetActive(true);
    }

    /// <summary>How a war has ended.</summary>
    public void Setup(WarResultData result)
    {
        var own = result.GuildsResults.GetValueOrDefault(result.UserGuildId);
        var opponent = result.GuildsResults.FirstOrDefault(guild => guild.Key != result.UserGuildId).Value;
        SetPlayer(own?.Name ?? "", own?.Banner ?? "");
        if (opponent == null)
        {
            SetupPreWar(own?.Points ?? 0);
            return;
        }
        SetOpponent(opponent.Name, opponent.Banner);
        SetupWar(own?.Points ?? 0, opponent.Points);
    }

    static void SetGuild(Text text, ImageFromBundle2 picture, string name, string banner)
    {
        text.Value = Text.Escape(name);
        picture.Object.SetActive(banner.Length > 0);
        if (banner.Length > 0) picture.Setup(AssetPaths.GuildBanner(banner));
    }
}
