using System.Globalization;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The version of the game and the number of the player, for those who ask for help.</summary>
public sealed class VersionBottomBar : Component
{
    [SceneField] Text _versionLabel = null!, _playerIdLabel = null!;
    [Inject(Optional = true)] IUserAccount? _userAccount = null;

    public void Setup()
    {
        _versionLabel.Value = BuildVersion.FormattedVersion;
        _playerIdLabel.Value = _userAccount is { UserId: > 0 } account ? string.Create(CultureInfo.InvariantCulture, $"#{account.UserId}") : "";
    }
}
