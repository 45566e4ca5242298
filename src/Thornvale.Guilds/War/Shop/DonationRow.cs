namespace Thornvale.Guilds.War;

public sealed class DonationRow : Component
{
    [SceneField] BadgePresenter _place = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!, _amount = null!, _note = null!;
    [SceneField] SceneObject _best = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] WarMemberWindows _members = null!;
    DonationItem _donation = null!;

    protected override void Awake() => _player.Subscribe(() => _donation is { Donor: { } donor, HasLeft: false } ? _members.Open(donor.UserId) : Task.CompletedTask);

    public void Show(DonationItem donation)
    {
        _donation = donation;
        _place.Object.SetActive(donation.Place != null);
        if (donation.Place is { } place) _place.Setup(place);
        _player.Object.SetActive(donation.Donor != null);
        if (donation.Donor != null) _player.Setup(donation.Donor);
        _name.Value = donation.Donor is { } donor ? Text.Escape(donor.Username) : _texts.GetText("guild_war.donation.anonymous");
        _amount.Value = _texts.FormatAsShortNumber(donation.Amount);
        _best.SetActive(donation.IsBest);
        ShowTime();
    }

    /// <summary>Again each second.</summary>
    public void ShowTime() => _note.SetText(_donation.HasLeft ? _texts.GetText("guild_war.members.left_guild")
        : _donation.Timestamp <= 0 ? ""
        : _texts.GetText("guild_war.donation.ago", _texts.FormatAsTimer(Math.Max(1, _clock.CurrentServerTime - _donation.Timestamp), 2)));
}
