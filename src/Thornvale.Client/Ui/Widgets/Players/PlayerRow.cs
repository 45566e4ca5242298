using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Another player in a list: his portrait, league, points and team. What a list says beside that stands at the right.</summary>
public sealed class PlayerRow : Component
{
    [SceneField] Image _ground = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!, _power = null!, _points = null!;
    [SceneField] LeagueBadge _league = null!;
    [SceneField] List<HeroFace> _heroes = null!;
    [SceneField] Sprite _on = null!, _off = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] CreatureWindowManager _creatures = null!;
    Action? _clicked;

    /// <summary>Without its violet, when there is nothing left to do.</summary>
    public bool Off { set => _ground.Sprite = value ? _off : _on; }

    /// <param name="clicked">What a click on his portrait does.</param>
    public void Setup(SimpleOpponentInfo player, Action? clicked = null)
    {
        _clicked = clicked;
        player.ProfileInfo.CurrentLeagueId = _config.PvpLeaguesConfig.GetLeague(player.ArenaPoints, player.RankPlace)?.Id ?? "";
        _player.Setup(player.ProfileInfo);
        _name.Value = Text.Escape(player.ProfileInfo.Username);
        _power.Value = _texts.FormatAsNumber(player.DefenseTeam.TeamPower);
        _points.Value = _texts.FormatAsNumber(player.ArenaPoints);
        _league.Setup(player.ProfileInfo.CurrentLeagueId);
        foreach (var (slot, face) in _heroes.Index())
        {
            var hero = player.DefenseTeam.Heroes.ElementAtOrDefault(slot);
            face.Object.SetActive(hero != null);
            if (hero != null) face.Setup(hero, () => _creatures.OpenPvpEnemyHeroWindow(hero, CreatureWindowLocation.PVP).Forget(), withLevel: true);
        }
    }

    protected override void Awake() => _player.Object.Get<Button>()!.Clicked += () => _clicked?.Invoke();
}
