using SkiaSharp;
using Thornvale.Client.Services.Chat;

namespace Thornvale.Social.Chat.Entries;

/// <summary>Somebody's words beside his face. Each speaker has his own tint; the player's own words are blue and stand at the right.</summary>
public sealed class ChatSpeech : Component
{
    const int Tints = 53;
    const float Notch = 10, Narrowest = 150, TimeWidth = 130, StarWidth = 34;
    static readonly SKColor Own = Palette.Hex(0x4a6ed0), Ground = Palette.Hex(0x5c62a3);
    /// <summary>What is about either guild of a war.</summary>
    internal static readonly SKColor Ours = Palette.Hex(0x3f669c), Theirs = Palette.Hex(0x99405c);

    [SceneField] PlayerIconPresenter _icon = null!;
    [SceneField] Image _ground = null!;
    [SceneField] Button _message = null!;
    [SceneField] RectTransform _inner = null!;
    [SceneField] Text _name = null!, _time = null!, _words = null!;
    [SceneField] Image _crown = null!;
    [SceneField] ImageFromBundle2 _banner = null!, _guild = null!;
    [SceneField] SceneObject _showcase = null!;
    [SceneField] HeroFace _shown = null!;
    [SceneField] Text _shownName = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] Template _challenge = null!, _gear = null!, _warMark = null!;
    [SceneField] SignButton _block = null!;
    [SceneField] Sprite _others = null!, _own = null!, _silence = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ChatLines _lines = null!;
    [Inject] GameConfig _config = null!;
    ChatChallenge? _shownChallenge;
    ChatGear? _shownGear;
    ChatWarMark? _shownMark;
    SpeechEntry _entry = null!;
    ChatEntryActions _actions = null!;
    Action _choose = () => { };

    public void Setup(SpeechEntry entry, ChatMeasure measure, ChatEntryActions actions, Action choose)
    {
        (_entry, _actions, _choose) = (entry, actions, choose);
        _icon.Object.SetActive(entry.Profile != null);
        if (entry.Profile != null) _icon.Setup(entry.Profile);
        _banner.Object.SetActive(entry.Author == null);
        if (entry.Author == null) _banner.Setup(AssetPaths.GuildBanner(entry.Message.Content.GuildAvatar));
        var speaksForGuild = entry is { Author: not null, IsOurGuild: not null } && entry.Message.Content.GuildAvatar.Length > 0;
        _guild.Object.SetActive(speaksForGuild);
        if (speaksForGuild) _guild.Setup(AssetPaths.GuildBanner(entry.Message.Content.GuildAvatar));
        _crown.Object.SetActive(entry.IsLeader);
        _name.Value = NameOf(entry);
        _words.Value = measure.WordsOf(entry.Message);
        var hasTime = entry.IsChosen || entry.IsOurGuild != null || entry.Message.Type == TextMessageType.GuildOffer;
        _time.Object.SetActive(hasTime);
        _time.Value = _texts.FormatAsLocalTime(entry.Message.Timestamp, timeOnly: true);
        _block.Object.SetActive(entry is { IsChosen: true, CanBlock: true });
        _ground.Sprite = entry.IsOwn ? _own : _others;
        _ground.Color = entry switch
        {
            { IsOwn: true } => Own,
            { IsOurGuild: true } => Ours,
            { IsOurGuild: false } => Theirs,
            _ => TintOf(entry.Author?.UserId ?? 0),
        };
        Show(entry.Shown, entry.Gear);
        ShowOffer();

        var size = measure.SizeOf(entry);
        size.X = Math.Max(size.X, Math.Max(Narrowest, _name.PreferredSize().X + (hasTime ? TimeWidth : 0)));
        _ground.Rect.SizeDelta = size + ChatMeasure.SpeechFrame;
        Place(_icon.Rect, 18);
        Place(_guild.Rect, entry.IsOwn ? 94 : 8); // the level has the other side
        Place(_crown.Rect, 46);
        Place(_ground.Rect, 142);
        Place(_block.Rect, 142 + _ground.Rect.SizeDelta.X + 8);
        _inner.AnchoredPosition = _inner.AnchoredPosition with { X = entry.IsOwn ? -Notch : Notch };
    }

    /// <summary>In a war with the guild for which he speaks. One that looks for members says how many it has.</summary>
    string NameOf(SpeechEntry entry)
    {
        var (content, guild) = (entry.Message.Content, Text.Escape(entry.Message.Content.GuildName));
        if (entry is { Author: null, Message.Type: TextMessageType.GuildOffer }) return _texts.GetText("chat.guild.message.anonymous_name");
        var members = content.MaxGuildMembersCount > 0 ? _texts.FormatAsScope(content.GuildMembersCount, content.MaxGuildMembersCount) : "";
        var (name, more) = entry.Author == null ? (guild, members) : (Text.Escape(entry.Author.Username), entry.IsOurGuild == null ? "" : guild);
        return more.Length == 0 ? name : $"{name}  {more.ColorText(Palette.TextSoft)}";
    }

    void Show(SimpleHero? shown, Gear? gear)
    {
        _showcase.SetActive(shown != null || gear != null);
        _shown.Object.SetActive(shown != null);
        if (gear != null) (_shownGear ??= _gear.Instantiate<ChatGear>(_showcase)).Setup(gear, () => _actions.OpenGear(gear));
        _shownGear?.Object.SetActive(gear != null);
        if (gear != null)
        {
            (_shownName.Value, _shownName.Color) = (_lines.GearName(gear), RarityColorSet.GetColor(gear.Rarity));
            ShowStars(gear.Stars, 0, 0);
        }
        if (shown == null) return;
        _shown.Setup(shown, () => _actions.OpenShown(_entry).Forget());
        _shownName.Value = _lines.CreatureName(shown.CreatureConfigId);
        if (_entry.Message.Type == TextMessageType.InfoTitanDefeated)
            _shownName.Value += "  " + _texts.GetText("chat.titan_level", _texts.FormatAsRawNumber(shown.Level)).ColorText(Palette.TextSoft);
        _shownName.Color = RarityColorSet.GetColor(_config.CreaturesConfig.GetCreatureConfig(shown.CreatureConfigId)?.Rarity ?? CreatureRarity.COMMON);
        ShowStars(shown.Ascension, shown.Awakening, shown.BloodStars);
    }

    void ShowStars(int count, int awakened, int blood)
    {
        (_stars.Count, _stars.Awakened, _stars.Blood) = (count, awakened, blood);
        _stars.Rect.SizeDelta = _stars.Rect.SizeDelta with { X = count * StarWidth };
    }

    /// <summary>Most words come without all that, so it is made for the first that have it.</summary>
    void ShowOffer()
    {
        var hasButton = _entry.Message.Type is TextMessageType.SparringResultMessage or TextMessageType.GuildAnnouncement;
        var right = _entry.Mark is { Picture.Length: > 0 } ? -ChatMeasure.ButtonWidth - ChatMeasure.PictureWidth
            : hasButton || _entry.Mark != null ? -ChatMeasure.ButtonWidth : 4;
        _words.Rect.OffsetMax = _words.Rect.OffsetMax with { X = right };
        if (_entry.Mark is { } mark) (_shownMark ??= _warMark.Instantiate<ChatWarMark>(_inner.Object)).Setup(mark);
        _shownMark?.Object.SetActive(_entry.Mark != null);
        if (hasButton || _entry.Team.Count > 0) (_shownChallenge ??= _challenge.Instantiate<ChatChallenge>(_inner.Object)).Setup(_entry, _actions);
        _shownChallenge?.Object.SetActive(hasButton || _entry.Team.Count > 0);
    }

    /// <summary>From the speaker's side.</summary>
    void Place(RectTransform part, float distance)
    {
        var side = _entry.IsOwn ? 1 : 0;
        (part.AnchorMin, part.AnchorMax, part.Pivot) = (part.AnchorMin with { X = side }, part.AnchorMax with { X = side }, part.Pivot with { X = side });
        part.AnchoredPosition = part.AnchoredPosition with { X = _entry.IsOwn ? -distance : distance };
    }

    /// <summary>Always the same for one player.</summary>
    static SKColor TintOf(int userId)
    {
        var hue = SKColor.FromHsv(((userId % Tints) + Tints) % Tints * 360f / Tints, 50, 50);
        return new((byte)((hue.Red + Ground.Red) / 2), (byte)((hue.Green + Ground.Green) / 2), (byte)((hue.Blue + Ground.Blue) / 2));
    }

    protected override void Awake()
    {
        _message.Subscribe(() => _choose());
        _icon.Object.Get<Button>()!.Subscribe(() => _actions.OpenAuthor(_entry));
        _block.Subscribe(() => _actions.Block(_entry, _silence));
    }
}
