using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Which field the squads below it are for, and how long that can be changed.</summary>
public sealed class FieldHead : Component
{
    [SceneField] FieldTitle _title = null!;
    [SceneField] Plaque _note = null!, _status = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildWarFieldsService _fields = null!;
    [Inject] IServerClock _clock = null!;

    public WebContentPresenter Help => _help;

    public IDisposable FollowClock(FieldSquadsPanel panel) => _clock.Subscribe(now =>
    {
        if (now > panel.EditableUntil && panel.EditableUntil > 0) panel.Refresh();
        else ShowTime(panel, now);
    });

    public void Show(FieldSquadsPanel panel)
    {
        _title.Show(panel.Field, panel.TitleIds);
        _status.Label = panel.Status;
        _status.Object.SetActive(panel.Status.Length > 0);
        ShowTime(panel, _clock.CurrentServerTime);
    }

    void ShowTime(FieldSquadsPanel panel, long now)
    {
        _note.Label = DescribeField(panel.Field, panel.EditableUntil - now);
        _note.Object.SetActive(_note.Label.Length > 0);
    }

    string DescribeField(FieldIdType field, long secondsLeft)
    {
        var most = _fields.GetMaxFieldRarity(field);
        var (time, rarity) = (_texts.FormatAsTimer(Math.Max(0, secondsLeft), 2), _texts.DescribeRarity(most));
        if (most == CreatureRarity.LEGENDARY) return secondsLeft > 0 ? _texts.GetText("guild_war.field_panel.time", time) : "";
        return secondsLeft > 0 ? _texts.GetText("guild_war.field_panel.time_and_rarity", time, rarity) : _texts.GetText("guild_war.field_panel.rarity", rarity);
    }
}
