using System.Numerics;
using SkiaSharp;

namespace Thornvale.Social.Profile;

/// <summary>A monument to oneself: the hero of the portrait in the metal of the league, deeds on the plinth, and the team posing in front.</summary>
public sealed class PlayerProfileInfoPanelPresenter : PanelBase<PlayerProfileInfoPanel>
{
    /// <summary>What the light and the dark parts of a figure become.</summary>
    static readonly Dictionary<string, (SKColor Light, SKColor Dark)> Metals = new()
    {
        ["wooden"] = (new(0xffe0a878), new(0xff4a2410)), ["bronze"] = (new(0xffffb888), new(0xff6a2410)), ["silver"] = (new(0xfff0f6ff), new(0xff3c4870)),
        ["gold"] = (new(0xffffe87a), new(0xff7c3000)), ["platinum"] = (new(0xffd8fff4), new(0xff285868)), ["diamond"] = (new(0xffecdcff), new(0xff4a2c90)),
        ["challenger"] = (new(0xffffc8a8), new(0xff8a1830)),
    };
    static readonly (SKColor, SKColor) Stone = (new(0xffece4f8), new(0xff4c4468));
    const float TallestStatue = 420, LargestStatue = 1.62f;

    [SceneField] Figure _statue = null!;
    [SceneField] Figure[] _team = [];
    [SceneField] Image _seagull = null!;
    [SceneField] PlayerIconBig _playerIcon = null!;
    [SceneField] LeagueBadge _league = null!;
    [SceneField] Text _name = null!, _teamPower = null!, _daysOnline = null!, _battleStars = null!, _wonBattles = null!, _joinedGuildName = null!;
    [SceneField] Text _level = null!, _primeNotYet = null!, _primeStatus = null!;
    [SceneField] LocalizableText _playerId = null!, _passTitle = null!;
    [SceneField] SignButton _changeNick = null!, _changeAvatar = null!;
    [SceneField] DotNotificationComponent _nickDot = null!, _passDot = null!;
    [SceneField] SelectObjectGroupPresenter _avatars = null!;
    [SceneField] Template _avatar = null!;
    [SceneField] SceneObject _stats = null!, _status = null!, _joinedGuild = null!, _noGuild = null!, _prime = null!;
    [SceneField] Image _prestige = null!, _crown = null!;
    [SceneField] ChangePreviewBarPresenter _experience = null!;
    [SceneField] ActionButton _openPass = null!, _joinGuild = null!, _buyPrime = null!;
    [SceneField] ImageFromBundle2 _banner = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;
    Vector2 _plinth;
    string? _shownPortrait;

    public override void Initialize()
    {
        _plinth = _statue.Rect.AnchoredPosition;
        _avatars.InstantiateButton = CreateAvatar;
    }

    protected override void BindModel()
    {
        _shownPortrait = null;
        _avatars.Build(Model.Avatars.Count, selected: 0);
        _avatars.ObjectClickedAction += Model.AvatarButtonClicked;
        _avatars.OnCloseAction += Model.CancelAndCloseSelectAvatarGroup;
        DisposeOnUnbind(_changeNick.Subscribe(Model.OpenNickInput));
        DisposeOnUnbind(_changeAvatar.Subscribe(Model.OpenSelectAvatarGroup));
        DisposeOnUnbind(_joinGuild.Subscribe(Model.OpenJoinGuildPanel));
        DisposeOnUnbind(_buyPrime.Subscribe(Model.OpenPrimeShop));
        DisposeOnUnbind(_openPass.Subscribe(Model.OpenBattlePassPanel));
        ShowTeam();
        Follow(Model, Refresh);
    }

    SelectableButton CreateAvatar(int number)
    {
        var option = _avatar.Instantiate<SelectableButton>(Object);
        option.Setup(number, icon: null);
        var avatar = Model.Avatars[number];
        foreach (var (picture, name) in option.Object.GetAllInChildren<ImageFromBundle2>()
            .Zip([PlayerIconPresenter.BackgroundName(avatar), PlayerIconPresenter.AvatarName(avatar)]))
            picture.Setup(name);
        return option;
    }

    void Refresh()
    {
        var player = Model.Commander;
        ShowPortrait(Model.Profile);
        var isChoosing = Model.SelectAvatarMode;
        _stats.SetActive(!isChoosing);
        _status.SetActive(!isChoosing);
        _changeAvatar.Object.SetActive(!isChoosing);
        foreach (var hero in _team) hero.Object.SetActive(!isChoosing);
        var opens = isChoosing && !_avatars.Object.ActiveSelf;
        _avatars.Object.SetActive(isChoosing);
        _avatars.Refresh(Model.Avatars.Count);
        if (opens && Model.Avatars.Index().FirstOrDefault(avatar => avatar.Item.Id == Model.SelectedAvatarId) is { Item: not null } worn) _avatars.Mark(worn.Index);

        _name.Value = Text.Escape(player.Nick);
        _nickDot.Setup(Model.HighlightChangeNick);
        _playerId.SetParameters([$"{Model.UserId}"]);
        _league.Setup(Model.LeagueId);
        (_teamPower.Value, _daysOnline.Value) = (_texts.FormatAsNumber(player.TeamPower), _texts.FormatAsNumber(player.DaysOnline));
        (_battleStars.Value, _wonBattles.Value) = (_texts.FormatAsNumber(player.BattleStars), _texts.FormatAsNumber(player.WonBattles));
        ShowPass(player);
        ShowGuild();
        ShowPrime();
    }

    /// <summary>Portraits of nobody hang on the plinth as a picture.</summary>
    void ShowPortrait(ProfileInfo profile)
    {
        var name = profile.Avatar == null ? "" : PlayerIconPresenter.FigureName(profile.Avatar);
        var hasFigure = _assets.Has(typeof(FigureData), name);
        _playerIcon.Object.SetActive(!hasFigure);
        _statue.Object.SetActive(hasFigure);
        if (!hasFigure) _playerIcon.Setup(profile, displayPrestigeBadge: false);
        if (name == _shownPortrait) return;
        var isNew = _shownPortrait != null;
        _shownPortrait = name;
        if (!hasFigure) return;
        _statue.Data = _assets.Get<FigureData>(name);
        var scale = Math.Min(LargestStatue, TallestStatue / _statue.Bounds.H);
        _statue.Rect.Scale = new(scale);
        if (_statue.Play("win") is { } pose) (pose.Time, pose.MixDuration) = (1.49f, 0);
        _statue.Player!.TimeScale = 0;
        (var light, var dark) = Metals.GetValueOrDefault(profile.CurrentLeagueId.Split('_')[0], Stone);
        _statue.Material["_Saturation"] = 0;
        _statue.Material.SetColor("_Color", light);
        _statue.Material.SetColor("_Black", dark);
        var perch = _plinth + new Vector2(0, _statue.Bounds.H * scale + 16);
        if (!isNew)
        {
            (_statue.Rect.AnchoredPosition, _seagull.Rect.AnchoredPosition) = (_plinth, perch);
            return;
        }
        _statue.Rect.MoveTo(_plinth, .3f).From(_plinth + new Vector2(0, 200)).Ease(Eases.OutBounce);
        _seagull.Rect.MoveTo(perch, 1.2f).From(perch + new Vector2(260, 160)).Ease(Eases.InOutQuad);
    }

    void ShowTeam()
    {
        string[] looks = [.. Model.Team.Where(look => _assets.Has(typeof(FigureData), look))];
        foreach (var (index, figure) in _team.Index())
        {
            figure.Data = index < looks.Length ? _assets.Get<FigureData>(looks[index]) : null;
            figure.Rect.ScaleTo(1, .25f).From(new Vector2(.3f)).Ease(Eases.OutBack).Delay(index * .08f);
        }
    }

    void ShowPass(PlayerCommander player)
    {
        _prestige.Sprite = _assets.Get<Sprite>(PlayerIconPresenter.PrestigeBadge(player.Prestige));
        _level.Value = _texts.FormatAsNumber(player.Level);
        _experience.Value = player.ExperienceNeeded > 0 ? (float)player.Experience / player.ExperienceNeeded : 1;
        _experience.Label = _texts.FormatAsScope(player.Experience, player.ExperienceNeeded);
        var waits = Model is { HasBattlePass: true, CanClaimBattlePassRewards: true };
        _passTitle.IDS = waits ? "profile.rewards_wait" : "profile.level";
        _passDot.Setup(waits);
        _openPass.Object.SetActive(Model.HasBattlePass);
        _openPass.LabelIds = waits ? "profile.reward_claim.button" : "profile.battle_pass_open.button";
    }

    void ShowGuild()
    {
        _joinedGuild.SetActive(Model.HasGuild);
        _noGuild.SetActive(!Model.HasGuild);
        _joinGuild.Off = !Model.CanJoinGuild;
        if (!Model.HasGuild) return;
        _banner.Setup(AssetPaths.GuildBanner(Model.Guild.Banner));
        _joinedGuildName.Value = Text.Escape(Model.Guild.Name);
    }

    void ShowPrime()
    {
        _prime.SetActive(Model.HasPrimeStatus);
        var id = Model.PrimeId;
        _crown.Grey = id == null;
        _crown.Color = id == null || id.Contains("gold", StringComparison.OrdinalIgnoreCase) ? SKColors.White : new(0xffb8d0ff);
        _primeNotYet.Object.SetActive(id == null);
        _primeStatus.Value = id == null ? "" : Model.PrimeLeft > 0 ? _texts.GetText("profile.prime_left", _texts.FormatAsTimer(Model.PrimeLeft, 2))
            : _texts.GetText("player_account.label.thornvale_prime_status_active");
        _buyPrime.Object.SetActive(Model.CanBuyPrime);
    }
}
