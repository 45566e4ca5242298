using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class UserInfoWindowPresenter : WindowPresenter<UserInfoWindow>
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _nickname = null!, _power = null!, _activity = null!, _day = null!;
    [SceneField] List<HeroFace> _heroes = null!;
    [SceneField] SceneObject _content = null!, _loading = null!;
    [SceneField] ActionButton _done = null!, _kick = null!, _gift = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = "player.window.title";
        DisposeOnUnbind(_done.Subscribe(Model.Close));
        DisposeOnUnbind(_kick.Subscribe(Model.Kick));
        DisposeOnUnbind(_gift.Subscribe(Model.SendGift));
        _gift.Object.SetActive(Model.GoToGifts != null);
        DisposeOnUnbind(_clock.Subscribe(ShowActivity));
        _kick.Object.SetActive(Model.CanBeKicked);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _content.SetActive(Model.IsLoaded);
        _loading.SetActive(!Model.IsLoaded);
        if (!Model.IsLoaded) return;
        var player = Model.UserDetails;
        _player.Setup(player.BaseInfo!);
        _nickname.Value = Text.Escape(player.BaseInfo!.Username);
        _power.Value = _texts.FormatAsNumber(player.Top5Heroes!.Power);
        foreach (var (slot, face) in _heroes.Index())
        {
            var hero = player.Top5Heroes.Heroes.ElementAtOrDefault(slot);
            face.Object.SetActive(hero != null);
            if (hero != null) face.Setup(hero, () => Model.OpenHeroWindow(hero).Forget(), withLevel: true);
        }
        _day.SetText(Model.Day is not { } day ? "" : _texts.GetText("player.window.day",
            $"{day.CheckIns}", _texts.FormatAsNumber(day.Fights), day.BossName, _texts.FormatAsNumber(day.DamageOverall)));
        ShowActivity(_clock.CurrentServerTime);
    }

    void ShowActivity(long now)
    {
        var player = Model.UserDetails.BaseInfo!;
        var (isOnline, last) = (player.IsOnline || Model.Day is { IsOnline: true }, Math.Max(player.LastActivityTimestamp, Model.Day?.LastActivityTimestamp ?? 0));
        _activity.Value = isOnline ? _texts.GetText("player.online") : last == 0 ? ""
            : _texts.GetText("player.last_activity", _texts.FormatAsTimer(Math.Max(1, now - last), 2));
        _activity.Color = isOnline ? Palette.Positive : Palette.TextSoft;
    }
}
