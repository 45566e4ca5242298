namespace Thornvale.Guilds.War;

public sealed class GuildWarMembersPanelPresenter : PanelBase<GuildWarMembersPanel>
{
    [SceneField] WarGuildHead _guild = null!;
    [SceneField] ActionButton _signUp = null!;
    [SceneField] ListHeader _header = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] RecycledRows _members = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _loading = null!, _nobody = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _guild.Help);
        _members.SetViews<WarMemberRow, WarMemberItem>(_row, (row, member) =>
            row.Show(member, new(Model.OpenMember, Model.EditParticipation, Model.ShowChestPoints), Model.MostChestPoints));
    }

    protected override void BindModel()
    {
        _sort.Setup("", [.. WarMemberOrder.Choices.Index().Select(choice => new DropdownChoice(choice.Item, () => Model.ChangeSorter(choice.Index)))], Model.Order);
        DisposeOnUnbind(_signUp.Subscribe(Model.SignUpOrOut));
        DisposeOnUnbind(_header.Filter.Subscribe(Model.OpenFiltersWindow));
        DisposeOnUnbind(_guild.FollowClock());
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _guild.Refresh();
        _signUp.Object.SetActive(Model.IsSignUpActionPossible);
        _signUp.LabelIds = Model.IsSignedUp ? "guild_war.war_map.header.sign_out" : "guild_war.war_map.header.sign_up";
        _signUp.Appearance = Model.IsSignedUp ? ButtonConfig.AppearanceType.UNIMPORTANT : ButtonConfig.AppearanceType.PURCHASE;
        _signUp.Off = !Model.IsSignedUp && !Model.CanSignUp;
        _header.Filter.On = Model.FilterApplied;
        _loading.SetActive(Model.IsLoading);
        _nobody.SetActive(!Model.IsLoading && Model.Items.Count == 0);
        _members.SetContent(Model.IsLoading ? [] : Model.Items, member => member.UserId);
    }
}
