namespace Thornvale.Guilds;

public sealed class GuildEditMemberRankWindowPresenter : WindowPresenter<GuildEditMemberRankWindow>
{
    [SceneField] LocalizableText _question = null!;
    [SceneField] SceneObject _ranks = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _gender = null!, _cancel = null!, _confirm = null!;
    readonly List<(GuildMemberRank Rank, RankRow Row)> _rows = [];

    protected override void Close() => Model.Close().Forget();

    public override void Initialize()
    {
        foreach (var rank in Enum.GetValues<GuildMemberRank>().Reverse())
        {
            var row = _row.Instantiate<RankRow>(_ranks);
            row.Clicked += () => Model.SelectRank(rank);
            _rows.Add((rank, row));
        }
    }

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = "guild.edit_rank.title";
        _question.SetParameters([Text.Escape(Model.Username)]);
        DisposeOnUnbind(_gender.Subscribe(Model.SwitchGender));
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_confirm.Subscribe(Model.ConfirmRankChange));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _gender.LabelIds = Model.SelectedRankGender == Gender.MALE ? "guild.gender.male" : "guild.gender.female";
        _confirm.Interactable = Model.HasChanged;
        foreach (var (rank, row) in _rows) row.Setup(rank, Model);
    }
}
