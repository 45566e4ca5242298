using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Pvp;

/// <summary>A player with his place, his dragon and his guild.</summary>
public sealed class PvpRankingRow : Component
{
    [SceneField] PlayerRow _player = null!;
    [SceneField] Text _place = null!, _guild = null!;
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Image _cup = null!;
    [SceneField] Sprite _gold = null!, _steel = null!;
    [SceneField] Medal _dragon = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] DragonsService _dragons = null!;
    [Inject] IAssets _assets = null!;

    const int Podium = 3;

    public void Show(SimpleOpponentInfo player, Action? clicked)
    {
        _player.Setup(player, clicked);
        _place.Value = player.RankPlace > 0 ? _texts.FormatAsNumber(player.RankPlace) : "";
        _cup.Sprite = player.RankPlace is > 0 and <= Podium ? _gold : _steel;
        _guild.Value = Text.Escape(player.GuildName);
        _banner.Object.SetActive(player.GuildName.Length > 0);
        if (player.GuildName.Length > 0) _banner.Setup(AssetPaths.GuildBanner(player.GuildBanner));
        var dragon = player.DefenseTeam.Dragon is { } own ? _dragons.BuildDragon(own) : default;
        _dragon.Object.SetActive(!dragon.Invalid);
        if (!dragon.Invalid) (_dragon.Portrait, _dragon.TileColor) = (_assets.Get<Sprite>(AssetPaths.Avatar(DragonLook.Find(_assets, dragon))), dragon.Color);
    }
}
