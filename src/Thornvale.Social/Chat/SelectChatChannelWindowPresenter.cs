using System.Globalization;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared;

namespace Thornvale.Social.Chat;

public sealed class SelectChatChannelWindowPresenter : WindowPresenter<SelectChatChannelWindow>
{
    const float RowHeight = 92, RowGap = 16;

    [SceneField] RecycledRows _channels = null!, _languages = null!;
    [SceneField] Template _language = null!;
    [SceneField] HeroFace _hero = null!;
    [SceneField] CanvasGroup _rooms = null!;
    [SceneField] TextField _room = null!;
    [SceneField] SignButton _less = null!, _more = null!;
    [SceneField] LocalizableText _header = null!;
    [SceneField] ActionButton _confirm = null!;

    public override void Initialize()
    {
        _channels.SetViews<ChatLanguageButton, ChatChannelType>(_language, (button, channel) => button.Setup(LabelOf(channel), channel == Model.Channel, () => Model.SelectChat(channel)));
        _languages.SetViews<ChatLanguageButton, string>(_language, (button, language) => button.Setup($"chat.button.language.{language}", language == Model.Language, () => Model.SelectLanguage(language)));
    }

    static string LabelOf(ChatChannelType channel) => channel switch
    {
        ChatChannelType.GUILD => "chat.tabs.guild",
        ChatChannelType.GUILD_WAR => "chat.war.all",
        ChatChannelType.GUILD_WAR_ALLIES => "chat.war.allies",
        _ => "chat.tabs.global",
    };

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        (Frame.TitleIds, _confirm.LabelIds) = ($"{Model.Purpose}.title", $"{Model.Purpose}.confirm");
        _hero.Object.SetActive(Model.Hero != null);
        if (Model.Hero is { } hero) _hero.Setup(new() { CreatureConfigId = hero.CreatureConfigId });
        _header.SetParameters(Model.Rooms.ToString(CultureInfo.InvariantCulture));
        DisposeOnUnbind(_less.Subscribe(() => Model.SelectChannel(Model.Room - 1)));
        DisposeOnUnbind(_more.Subscribe(() => Model.SelectChannel(Model.Room + 1)));
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
        _room.Ended += ChooseRoom;
        DisposeOnUnbind(new GenericDisposable(() => _room.Ended -= ChooseRoom));
        Follow(Model, Refresh);
    }

    void ChooseRoom(string text) => Model.SelectChannel(int.TryParse(text, out var room) ? room : 0);

    void Refresh()
    {
        Fill(_channels, Model.Channels);
        Fill(_languages, Model.Languages);
        (_rooms.Alpha, _rooms.Interactable) = Model.Channel == ChatChannelType.GLOBAL ? (1, true) : (.5f, false);
        _room.Value = Model.Room.ToString(CultureInfo.InvariantCulture);
    }

    static void Fill<T>(RecycledRows list, IReadOnlyList<T> items) where T : notnull
    {
        list.Object.SetActive(items.Count > 1);
        list.Rect.SizeDelta = list.Rect.SizeDelta with { Y = items.Count * (RowHeight + RowGap) - RowGap };
        list.SetContent(items, item => item);
    }
}
