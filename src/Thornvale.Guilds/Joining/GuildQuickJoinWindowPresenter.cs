using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

public sealed class GuildQuickJoinWindowPresenter : WindowPresenter<GuildQuickJoinWindow>
{
    [SceneField] ActionButton _list = null!, _join = null!;
    [SceneField] LocalizableText _information = null!;
    [SceneField] Text _words = null!;
    [SceneField] SceneObject _loading = null!;
    [SceneField] CanvasGroup _content = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = "guild.quick_join.title";
        DisposeOnUnbind(_list.Subscribe(Model.OpenGuildList));
        DisposeOnUnbind(_join.Subscribe(Model.QuickJoin));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _loading.SetActive(Model.JoiningInProgress);
        _list.Interactable = _join.Interactable = !Model.JoiningInProgress;
        _content.Alpha = Model.JoiningInProgress ? .5f : 1;
        _information.IDS = Model.JoiningFailed
            ? "guild.quick_join_popup_window.guild_not_found.label" : "guild.quick_join_popup_window.available_actions_guild.label";
        _words.Color = Model.JoiningFailed ? Palette.Negative : Palette.Text;
    }
}
