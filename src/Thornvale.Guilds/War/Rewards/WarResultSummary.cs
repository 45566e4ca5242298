using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Guilds.War;

/// <summary>What a war has brought the player and his guild, and who was best.</summary>
public sealed class WarResultSummary : Component
{
    [SceneField] Text _userPoints = null!, _chests = null!, _mvpName = null!, _svpName = null!;
    [SceneField] SceneObject _best = null!, _second = null!;
    [SceneField] PlayerIconPresenter _mvp = null!, _svp = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(WarResultData result)
    {
        // Who has not taken part has none.
        _userPoints.Value = _texts.FormatAsNumber(result.PlayerResults?.UserPointsType is { } points ? points.OffensePoints + points.DefensePoints : 0);
        _chests.Value = _texts.FormatAsNumber(result.CommonChestAmount + result.TreasureChestAmount, withSign: true);
        ShowBest(_best, _mvp, _mvpName, result.Mvp);
        ShowBest(_second, _svp, _svpName, result.Svp);
    }

    /// <summary>The key of one word for it.</summary>
    public static string GetTitle(WarResultData result) => result.Status switch
    {
        BattleStatus.WON => "guild_war.finish.won",
        BattleStatus.LOSS => "guild_war.finish.lost",
        _ => result.GuildsResults.Count < 2 ? "guild_war.finish.no_foe" : "guild_war.finish.draw",
    };

    static void ShowBest(SceneObject row, PlayerIconPresenter icon, Text name, GuildWarUserWithPoints player)
    {
        row.SetActive(player.Profile != null);
        if (player.Profile == null) return;
        icon.Setup(player.Profile, displayPrestigeBadge: false);
        name.Value = Text.Escape(player.Profile.Username);
    }
}
