using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds;

public sealed class GuildReceivedRequestsPanelPresenter : PanelBase<GuildReceivedRequestsPanel>
{
    sealed record Line;
    static readonly Line NoRoom = new();

    [SceneField] GuildHeader _header = null!;
    [SceneField] SignButton _settings = null!;
    [SceneField] ActionButton _leave = null!;
    [SceneField] RecycledRows _requests = null!;
    [SceneField] SceneObject _none = null!;
    [SceneField] Template _request = null!, _separator = null!;

    public override void Initialize()
    {
        _requests.SetViews(new MixedViews(Object)
            .With<GuildReceivedRequestMemberTile, MemberData>(_request, (tile, member) => tile.Setup(member, Model))
            .With<NoRoomLine, Line>(_separator, (_, _) => { }));
        _requests.LengthOf = row => row is Line ? 64 : 146;
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_settings.Subscribe(Model.OpenSettings));
        DisposeOnUnbind(_leave.Subscribe(Model.Leave));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _header.Setup(Model.Guild);
        _none.SetActive(Model.Requests.Count == 0);
        List<object> rows = [.. Model.Requests];
        if (rows.Count > Model.FreePlaces) rows.Insert(Model.FreePlaces, NoRoom);
        _requests.SetContent(rows, row => row is MemberData member ? member.UserId : row);
    }
}

/// <summary>Who stands below finds no place.</summary>
public sealed class NoRoomLine : Component;
