using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Components;

/// <summary>A league of the arena: its shield, and its name where there is room.</summary>
public class LeagueBadge : Component
{
    [SceneField] ImageFromBundle2 _badge = null!;
    [SceneField(Optional = true)] LocalizableText? _label = null;
    [SceneField(Optional = true)] SceneObject? _glow = null, _glint = null;
    [SceneField] bool _useSmallIcons = false;
    string _leagueId = "";

    /// <param name="leagueId">Without one there is no shield.</param>
    public void Setup(string leagueId, bool glow = false)
    {
        _glow?.SetActive(glow);
        _glint?.SetActive(leagueId.Length > 0);
        if (leagueId == _leagueId) return;
        _leagueId = leagueId;
        _badge.Setup(leagueId == "" ? null : AssetPaths.PvpLeagueIcon(leagueId, _useSmallIcons));
        _label?.IDS = leagueId == "" ? "" : $"leagues.{leagueId}.label";
    }
}
