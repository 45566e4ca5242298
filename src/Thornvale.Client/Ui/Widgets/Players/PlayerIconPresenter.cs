using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A player: portrait, the frame of his league, level on the badge of his prestige, and a tag that he bears.</summary>
public class PlayerIconPresenter : Component, IClickable
{
    const string DefaultBackground = "profile_avatar_green_background", Silhouette = "feature_profile";
    /// <summary>The most important first.</summary>
    static readonly string[] KnownTags = ["mvp", "svp", "vip", "dev"];
    /// <summary>Nobody takes such a player for a person.</summary>
    public const string ComputerTag = "computer";

    [SceneField] ImageFromBundle2 _background = null!, _portrait = null!;
    [SceneField] Image _frame = null!, _prestige = null!, _tag = null!;
    [SceneField] Text _level = null!;
    [SceneField] SceneObject _computer = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <summary>Players of whom little is known have a level or prestige below 0, which is not shown.</summary>
    public void Setup(ProfileInfo player, bool displayPrestigeBadge = true)
    {
        var known = player.Avatar is { AvatarName: not ("" or DefaultBackground) } && player.Level != 0;
        _background.Setup(known ? BackgroundName(player.Avatar!) : DefaultBackground);
        _portrait.Setup(known ? AvatarName(player.Avatar!) : Silhouette);
        _background.Image.Grey = _portrait.Image.Grey = !known;
        _frame.SetSprite(_assets.Get<Sprite>(FrameName(known ? player.CurrentLeagueId : "")));
        var isComputer = player.Tags.Contains(ComputerTag); // the word stands where others have their level
        _computer.SetActive(isComputer);
        _prestige.Object.SetActive(displayPrestigeBadge && !isComputer && player.Prestige >= 0);
        if (player.Prestige >= 0) _prestige.Sprite = _assets.Get<Sprite>(PrestigeBadge(player.Prestige));
        _level.Object.SetActive(!isComputer && player.Level >= 0);
        _level.Value = _texts.FormatAsNumber(player.Level);
        var tag = TagAsset(player.Tags);
        _tag.SetSprite(tag != null && _assets.Has(typeof(Sprite), tag) ? _assets.Get<Sprite>(tag) : null);
    }

    public static string BackgroundName(ProfileAvatar avatar) => avatar.BackgroundName != "" ? avatar.BackgroundName : DefaultBackground;
    public static string AvatarName(ProfileAvatar avatar) =>
        avatar.Type == ProfileAvatarType.SPECIAL ? avatar.AvatarName : AssetPaths.Avatar(avatar.AvatarName);

    /// <summary>Whom the portrait shows. Not everybody has a figure.</summary>
    public static string FigureName(ProfileAvatar avatar) => avatar.AvatarName.Replace(AssetPaths.Avatar(""), "", StringComparison.Ordinal);

    /// <summary>Levels begin again with each prestige: only the badge tells such a player from a newcomer. The twelfth takes years, and is the last one of its own.</summary>
    public static string PrestigeBadge(int prestige) => $"prestige_{Math.Min(prestige, 12)}";

    public static string? TagAsset(string[] tags) => (KnownTags.FirstOrDefault(tags.Contains) ?? tags.FirstOrDefault()) is { } tag ? $"badge_{tag}" : null;

    string FrameName(string leagueId) => _assets.Has(typeof(Sprite), $"{leagueId}_frame") ? $"{leagueId}_frame" : "default_frame";
}
