using System.Globalization;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Chat;

namespace Thornvale.Social.Chat;

public sealed class SelectChatChannelWindowPresenter : WindowPresenter<SelectChatChannelWindow>
{
    [SceneField] RecycledGrid _channels = null!, _languages = null!;
    [SceneField] SceneObject _whereHeading = null!, _languageHeading = null!;
    [SceneField] Template _language = null!;
    [SceneField] SceneObject _stage = null!;
    [SceneField] PrefabFromBundle _hero = null!;
    [SceneField] CanvasGroup _rooms = null!;
    [SceneField] TextField _room = null!;
    [SceneField] SignButton _less = null!, _more = null!;
    [SceneField] LocalizableText _header = null!;
    [SceneField] ActionButton _confirm = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        _channels.SetViews<ChatLanguageButton, ChatChannelType>(_language,
            (button, channel) => button.Setup(LabelOf(channel), channel == Model.Channel, () => Model.SelectChat(channel), Model.IsOpen(channel)));
        _languages.SetViews<ChatLanguageButton, string>(_language,
            (button, language) => button.Setup($"chat.button.language.{language}", language == Model.Language, () => Model.SelectLanguage(language)));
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
        _stage.SetActive(Model.Hero != null);
        if (Model.Hero is { } hero)
        {
            _hero.Show(hero.AppearanceId);
            (Frame.Title, Frame.TitleIds) = (_texts.GetText("chat.share_hero.title", _texts.GetText(LocalizationHelper.CreatureName(hero.CreatureConfigId))), "");
        }
        _header.SetParameters(Model.Rooms.ToString(CultureInfo.InvariantCulture));
        DisposeOnUnbind(_less.Subscribe(() => Model.SelectChannel(Model.Room - 1)));
        DisposeOnUnbind(_more.Subscribe(() => Model.SelectChannel(Model.Room + 1)));
        DisposeOnUnbind(_confirm.Subscribe(Model.Confirm));
        _room.Ended += ChooseRoom;
        DisposeOnUnbind(new GenericDisposable(() => _room.Ended -= ChooseRoom));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _hero.CleanUp();

    void ChooseRoom(string text) => Model.SelectChannel(int.TryParse(text, out var room) ? room : 0);

    void Refresh()
    {
        Fill(_channels, _whereHeading, Model.Channels);
        Fill(_languages, _languageHeading, Model.Languages);
        (_rooms.Alpha, _rooms.Interactable) = Model.Channel == ChatChannelType.GLOBAL ? (1, true) : (.5f, false);
        _room.Value = Model.Room.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Where there is nothing to choose, there is no question.</summary>
    static void Fill<T>(RecycledGrid list, SceneObject heading, IReadOnlyList<T> items) where T : notnull
    {
        heading.SetActive(items.Count > 1);
        list.Object.SetActive(items.Count > 1);
        list.Rect.SizeDelta = list.Rect.SizeDelta with { Y = list.LengthOf(items.Count, list.Columns) };
        list.SetContent(items, item => item);
    }
}
