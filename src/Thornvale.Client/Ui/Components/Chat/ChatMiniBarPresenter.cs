using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Components;

/// <summary>The chat in one line: it shows what comes for a few seconds, and opens the whole chat.</summary>
public class ChatMiniBarPresenter : PanelBase<ChatBar>
{
    const float FadeIn = .3f, Hold = 5, FadeOut = 1;

    [SceneField] Button _open = null!;
    /// <summary>Where the words stand apart from the button, they open the chat, too, while they are seen.</summary>
    [SceneField(Optional = true)] Button? _words = null;
    [SceneField(Optional = true)] DraggableSize? _pull = null;
    [SceneField] CanvasGroup _message = null!;
    /// <summary>Stands there while nobody says anything.</summary>
    [SceneField(Optional = true)] CanvasGroup? _silence = null;
    [SceneField] Text _text = null!;
    [Inject] ChatLines _lines = null!;
    [Inject] SettingsManager _settings = null!;
    [Inject] Gamestate _gamestate = null!;
    Sequence? _preview;

    protected override void BindModel()
    {
        var model = Model;
        DisposeOnUnbind(_open.Subscribe(model.RequestFullChat));
        if (_words != null) DisposeOnUnbind(_words.Subscribe(model.RequestFullChat));
        _pull?.OnSizeExceeded += model.RequestFullChat;
        model.OnNewMessages += NewMessages;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _pull?.OnSizeExceeded -= model.RequestFullChat;
            model.OnNewMessages -= NewMessages;
            _preview?.Kill();
        }));
        (_message.Alpha, _message.BlocksRaycasts) = (0, false);
        _silence?.Alpha = 1;
        NewMessages(model.Messages);
    }

    /// <summary>The player wants to read what comes.</summary>
    protected virtual bool IsWanted(SettingsManager settings) => settings.GlobalChatEnabled;

    void NewMessages(IReadOnlyList<ChatMessage> messages)
    {
        if (_gamestate.ScheduledOnboarding.Length > 0 || !IsWanted(_settings) || messages.Count == 0 || _lines.Preview(messages[^1]) is not { } line) return;
        (_text.Value, _text.Color) = line;
        _preview?.Kill();
        _silence?.Alpha = 0;
        _message.BlocksRaycasts = true;
        _preview = new Sequence().Append(_message.FadeTo(1, FadeIn)).Interval(Hold).Append(_message.FadeTo(0, FadeOut))
            .Append(() => _message.BlocksRaycasts = false).For(this);
        if (_silence != null) _preview.Append(_silence.FadeTo(1, FadeIn));
    }
}
