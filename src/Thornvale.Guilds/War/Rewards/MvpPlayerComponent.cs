using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>One of the best players of a war, with what he has brought his guild.</summary>
public sealed class MvpPlayerComponent : Component
{
    [SceneField] LocalizableText _title = null!;
    [SceneField] PlayerIconPresenter _playerIcon = null!;
    [SceneField] Text _playerNick = null!, _attackPoints = null!, _defensePoints = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] WarMemberWindows _members = null!;
    int _userId;

    protected override void Awake() => _playerIcon.Subscribe(() => _members.Open(_userId));

    /// <param name="title">A key.</param>
    public void Setup(string title, GuildWarUserWithPoints player)
    {
        Object.SetActive(player.Profile != null);
        if (player.Profile is not { } profile) return;
        _userId = profile.UserId;
        _title.IDS = title;
        _playerIcon.Setup(profile);
        _playerNick.Value = Text.Escape(profile.Username);
        _attackPoints.Value = _texts.FormatAsNumber(player.OffensePoints);
        _defensePoints.Value = _texts.FormatAsNumber(player.DefensePoints);
    }
}
