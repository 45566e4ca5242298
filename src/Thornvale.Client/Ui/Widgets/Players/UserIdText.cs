using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Beside a text: shows the player's number, by which others and the support find him.</summary>
public sealed class UserIdText : Component, IUpdate
{
    [SceneField] Text _text = null!;
    [Inject(Optional = true)] IUserAccount? _userAccount = null;
    int? _shown;

    public void Update(float dt)
    {
        var id = _userAccount?.UserId ?? 0;
        if (_shown == id) return;
        _shown = id;
        _text.Value = id > 0 ? $"#{id}" : "#";
    }
}
