using System.Globalization;
using Newtonsoft.Json;
using Thornvale.Core.Net.Rest;
using Users = System.Collections.Generic.OrderedDictionary<string, string>;

namespace Thornvale.DevTools;

/// <summary>
/// Changes the server, or the player. Each server has a list of players to return to. Whoever is played when the developer goes elsewhere
/// is put into it, since nobody knows his installation id any more.
/// </summary>
public sealed class DebugLoginWindow(UserAccount userAccount, AccountLifeCycle accounts, GameApiConfig gameApi, SettingsStore store, AssetBundleManager bundles,
    ApplicationLifeCycle lifeCycle, ApplicationStart start, WindowStack windowStack, LogicRegistry logicRegistry) : IChanges, IInitialize
{
    public const string KEY_NAME_ACTIVE_HOST = "ACTIVE_HOST", NEW_ID = "_NEW_";
    const string NewUser = "NEW";

    string _serverSelected = GameApiConfig.PRODUCTION, _userSelected = NEW_ID;

    public event Action? OnChange;

    public int CurrentUserId => userAccount.UserId;
    public string CurrentServer => gameApi.HostName;
    /// <summary>The address of a server of the developer's own.</summary>
    public string Ip { get; private set; } = "http://127.0.0.1:";
    public bool UseLocalServer { get; private set; }

    public bool CanConnect => !UseLocalServer || GameApiConfig.IsSafe(Ip);

    public IReadOnlyList<string> Servers => gameApi.Environments;
    public int SelectedServerIndex => Servers.Index().First(server => server.Item == _serverSelected).Index;

    /// <summary>Those of the chosen server, by installation id.</summary>
    public Users Users => GetUsersForServer(Server);
    public int SelectedUserIndex => Users.IndexOf(_userSelected);

    string Server => UseLocalServer ? Ip.TrimEnd('/') : _serverSelected;

    /// <summary>Developers go on where they played last. Without these tools it is always the players' server, and the account that was played there.</summary>
    public void Initialize()
    {
        if (store.GetString(KEY_NAME_ACTIVE_HOST) is { } host && gameApi.IsEnvironment(host)) gameApi.SetHostName(_serverSelected = host);
        logicRegistry.Register(nameof(DebugLoginWindow), this);
    }

    public Task Close() => windowStack.Close(this);

    public void OnServerSelected(int server)
    {
        _serverSelected = Servers[server];
        ChooseLastUser();
    }

    public void OnUserSelected(int user) => _userSelected = Users.GetAt(user).Key;

    public void OnUseLocalServerClicked()
    {
        UseLocalServer = !UseLocalServer;
        ChooseLastUser();
    }

    public void OnIPChanged(string address)
    {
        Ip = address;
        if (UseLocalServer) ChooseLastUser();
    }

    public async Task OnConnectClick()
    {
        if (!CanConnect) return;
        KeepCurrentUser();
        await Close();
        await accounts.ChangeTo(Server, _userSelected == NEW_ID ? UserAccount.GenerateInstallationId() : _userSelected);
        store.SetString(KEY_NAME_ACTIVE_HOST, _serverSelected); // a typed address is for this run only
        bundles.StaticAssetBundlesPrefixes = []; // the new server says where its pictures are
        lifeCycle.ClearSystemData(ApplicationLifeCycle.SubSystem.ASSET_BUNDLE);
        start.RestartApplication();
    }

    public void OnSaveClicked()
    {
        if (GetUsersForServer(CurrentServer).ContainsKey(userAccount.InstallationId ?? "")) return;
        KeepCurrentUser();
        OnChange?.Invoke();
    }

    public void OnDeleteClicked()
    {
        if (_userSelected == NEW_ID) return;
        var users = Users;
        users.Remove(_userSelected);
        SaveUsers(Server, users);
        ChooseLastUser();
    }

    /// <summary>At the end of his server's list, where he is chosen when the developer comes back.</summary>
    void KeepCurrentUser()
    {
        if (!userAccount.IsValidAccount) return;
        var users = GetUsersForServer(CurrentServer);
        users.Remove(userAccount.InstallationId!);
        users.Add(userAccount.InstallationId!, CurrentUserId.ToString(CultureInfo.InvariantCulture));
        SaveUsers(CurrentServer, users);
    }

    void ChooseLastUser()
    {
        _userSelected = Users.GetAt(Users.Count - 1).Key;
        OnChange?.Invoke();
    }

    Users GetUsersForServer(string server)
    {
        var users = JsonConvert.DeserializeObject<Users>(store.GetString(UsersOf(server), "{}")!)!;
        users.TryAdd(NEW_ID, NewUser);
        return users;
    }

    void SaveUsers(string server, Users users) => store.SetString(UsersOf(server), JsonConvert.SerializeObject(users));

    static string UsersOf(string server) => $"{server}_USERS";
}
