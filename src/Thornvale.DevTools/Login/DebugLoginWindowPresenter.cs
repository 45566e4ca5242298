namespace Thornvale.DevTools;

public sealed class DebugLoginWindowPresenter : WindowPresenter<DebugLoginWindow>
{
    [SceneField] DropDown _usersDropdown = null!, _serversDropdown = null!;
    [SceneField] ActionButton _deleteBtn = null!, _saveBtn = null!, _connectBtn = null!;
    [SceneField] Toggle _localServerBtn = null!;
    [SceneField] TextField _ipText = null!;
    [SceneField] SceneObject _unsafe = null!;
    [SceneField] Text _userText = null!, _serverText = null!;

    protected override void Close() => Model.Close().Forget();

    /// <summary>Above the screen that tells of a lost server: there must be a way back from one that does not answer.</summary>
    public override void SetSortingOrder(int baseSortingOrder, string sortingLayer) => base.SetSortingOrder(1, "DebugOverlay");

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_usersDropdown.Subscribe(Model.OnUserSelected));
        DisposeOnUnbind(_serversDropdown.Subscribe(Model.OnServerSelected));
        DisposeOnUnbind(_deleteBtn.Subscribe(Model.OnDeleteClicked));
        DisposeOnUnbind(_saveBtn.Subscribe(Model.OnSaveClicked));
        DisposeOnUnbind(_connectBtn.Subscribe(Model.OnConnectClick));
        _localServerBtn.SetSilently(Model.UseLocalServer);
        DisposeOnUnbind(_localServerBtn.Subscribe(_ => Model.OnUseLocalServerClicked()));
        _ipText.Value = Model.Ip;
        DisposeOnUnbind(_ipText.Subscribe(Model.OnIPChanged));
        _userText.Value = $"Current user: {Model.CurrentUserId}";
        _serverText.Value = Text.Escape($"Current server: {Model.CurrentServer}");
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        Show(_usersDropdown, "User", Model.Users.Values, Model.SelectedUserIndex);
        Show(_serversDropdown, "Server", Model.Servers, Model.SelectedServerIndex);
        _serversDropdown.Interactable = !Model.UseLocalServer;
        _connectBtn.Interactable = Model.CanConnect;
        _unsafe.SetActive(!Model.CanConnect);
    }

    static void Show(DropDown choice, string title, IEnumerable<string> options, int chosen)
    {
        choice.Options = [.. options.Select(option => $"{title}: {option}")];
        choice.SetSilently(chosen);
    }
}
