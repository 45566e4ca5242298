using Thornvale.Battles.Outcome;
using Thornvale.Battles.Statistics;

namespace Thornvale.Battles.Summary;

public sealed class DuelSummaryPanelPresenter : PanelBase<DuelSummaryPanel>
{
    [SceneField] BattleBackground _place = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] List<PlayerIconPresenter> _players = null!;
    [SceneField] List<Text> _names = null!, _powers = null!;
    [SceneField] List<LocalizableText> _points = null!;
    [SceneField] List<SceneObject> _fighters = null!;
    [SceneField] HandicapIcon _handicap = null!;
    [SceneField] SceneObject _eliminated = null!;
    [SceneField] LocalizableText _capture = null!;
    [SceneField] Template _fighter = null!;
    [SceneField] ActionButton _stats = null!, _retry = null!, _proceed = null!, _share = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        _place.Setup(Model.Place);
        _title.TitleIds = PvpBattleResultPanelPresenter.TitleOf(Model.BattleResult);
        foreach (var (side, team) in Model.Sides.Index())
        {
            _players[side].Setup(team.Player);
            _names[side].Value = Text.Escape(team.Player.Username);
            _powers[side].Value = _texts.FormatAsNumber(team.Power);
            _points[side].Object.SetActive(Model.WarPoints.Length > 0);
            if (Model.WarPoints.Length > 0)
                _points[side].SetIdsWithParams(Model.WarPoints[side] > 0 ? "guild_war.field.points_for_win" : "guild_war.field.zero_points_for_battle",
                    _texts.FormatAsNumber(Model.WarPoints[side]));
            foreach (var old in _fighters[side].Children.ToArray()) old.Destroy();
            foreach (var entry in team.Fighters)
            {
                var card = _fighter.Instantiate<StatsCard>(_fighters[side]);
                card.Setup(entry, detailed: false);
                card.Clicked = () => Model.Show(entry).Forget();
            }
        }
        _eliminated.SetActive(Model.IsEnemyTeamEliminated);
        _capture.Object.SetActive(Model.CapturePoints > 0);
        _capture.SetParameters([_texts.FormatAsNumber(Model.CapturePoints)]);
        _handicap.Setup(Model.EnemyTeamUseCount);
        if (Model.Share != null) DisposeOnUnbind(_share.Subscribe(Model.Share));
        _share.Object.SetActive(Model.Share != null);
        DisposeOnUnbind(_stats.Subscribe(Model.ShowStats));
        _stats.Object.SetActive(Model.IsOwn);
        DisposeOnUnbind(_retry.Subscribe(Model.Retry));
        _retry.Object.SetActive(Model.CanRetry);
        DisposeOnUnbind(_proceed.Subscribe(Model.Continue));
    }
}
