namespace Thornvale.Guilds;

public sealed class GuildCreatePanelPresenter : PanelBase<GuildCreatePanel>
{
    static readonly GuildLanguage[] Languages = Enum.GetValues<GuildLanguage>();

    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Button _nameButton = null!, _descriptionButton = null!;
    [SceneField] Text _name = null!, _description = null!;
    [SceneField] ToggleButton _open = null!, _closed = null!;
    [SceneField] DropdownPresenter _language = null!, _gender = null!;
    [SceneField] SceneObject _banners = null!;
    [SceneField] Template _choice = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<BannerChoice> _choices = [];

    public override void Initialize()
    {
        foreach (var banner in GuildDraft.Banners)
        {
            var choice = _choice.Instantiate<BannerChoice>(_banners);
            choice.Setup(banner, () => Model.Change(draft => draft with { Banner = banner }));
            _choices.Add(choice);
        }
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_nameButton.Subscribe(Model.OpenGuildNameInput));
        DisposeOnUnbind(_descriptionButton.Subscribe(Model.OpenGuildDescriptionInput));
        DisposeOnUnbind(_open.Subscribe(() => Model.Change(draft => draft with { IsOpen = true })));
        DisposeOnUnbind(_closed.Subscribe(() => Model.Change(draft => draft with { IsOpen = false })));
        _language.Setup("", [.. Languages.Select(language =>
            new DropdownChoice($"guild.language.{language.ToString().ToLowerInvariant()}", () => Model.Change(draft => draft with { Language = language })))]);
        _gender.Setup("",
        [
            new("guild.gender.male", () => Model.SwitchAdminGender(Gender.MALE)),
            new("guild.gender.female", () => Model.SwitchAdminGender(Gender.FEMALE)),
        ]);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var draft = Model.Draft;
        _banner.Setup(AssetPaths.GuildBanner(draft.Banner));
        ShowWords(_name, draft.Name, "guild.create.name_placeholder");
        ShowWords(_description, draft.Description, "guild.create.description_placeholder");
        (_open.Selected, _closed.Selected) = (draft.IsOpen, !draft.IsOpen);
        _language.SetHeadElement((int)draft.Language);
        _gender.SetHeadElement((int)Model.AdminGender);
        foreach (var choice in _choices) choice.Selected = choice.Banner == draft.Banner;
    }

    void ShowWords(Text text, string words, string placeholder)
    {
        text.Value = words.Length > 0 ? Text.Escape(words) : _texts.GetText(placeholder);
        text.Color = words.Length > 0 ? Palette.Text : Palette.TextOff;
    }
}
