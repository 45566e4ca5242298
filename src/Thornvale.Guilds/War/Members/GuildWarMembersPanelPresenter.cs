using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds.War;

public sealed class GuildWarMembersPanelPresenter : PanelBase<GuildWarMembersPanel>
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Text _name = null!, _phase = null!;
    [SceneField] LocalizableText _participants = null!, _squads = null!;
    [SceneField] ActionButton _signUp = null!;
    [SceneField] ListHeader _header = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] RecycledRows _members = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _loading = null!, _nobody = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _members.SetViews<WarMemberRow, WarMemberItem>(_row, (row, member) => row.Show(member, new(Model.OpenMember, Model.EditParticipation, Model.ShowChestPoints), Model.PointsForChest));
    }

    protected override void BindModel()
    {
        _sort.Setup("", [.. WarMemberOrder.Choices.Index().Select(choice => new DropdownChoice(choice.Item, () => Model.ChangeSorter(choice.Index)))], Model.Order);
        DisposeOnUnbind(_signUp.Subscribe(Model.SignUpOrOut));
        DisposeOnUnbind(_header.Filter.Subscribe(Model.OpenFiltersWindow));
        Follow(Model, Refresh);
        DisposeOnUnbind(_clock.Subscribe(RefreshTimer));
    }

    void Refresh()
    {
        var (name, banner) = Model.Guild;
        _name.Value = Text.Escape(name);
        if (banner.Length > 0) _banner.Setup(AssetPaths.GuildBanner(banner));
        _participants.SetParameters([_texts.FormatAsScope(Model.ParticipatingMembers, Model.MaxMembers)]);
        _squads.SetParameters([_texts.FormatAsScope(Model.SquadSetCount, Model.SquadsCount)]);
        _signUp.Object.SetActive(Model.IsSignUpActionPossible);
        _signUp.LabelIds = Model.IsSignedUp ? "guild_war.war_map.header.sign_out" : "guild_war.war_map.header.sign_up";
        _signUp.Appearance = Model.IsSignedUp ? ButtonConfig.AppearanceType.UNIMPORTANT : ButtonConfig.AppearanceType.PURCHASE;
        _signUp.Off = !Model.IsSignedUp && !Model.CanSignUp;
        _header.Filter.On = Model.FilterApplied;
        _loading.SetActive(Model.IsLoading);
        _nobody.SetActive(!Model.IsLoading && Model.Items.Count == 0);
        _members.SetContent(Model.IsLoading ? [] : Model.Items, member => member.UserId);
        RefreshTimer(_clock.CurrentServerTime);
    }

    void RefreshTimer(long now) => _phase.Value = _texts.DescribeWarPhase(Model.Phase, Model.ChangePhaseTimestamp - now);
}
