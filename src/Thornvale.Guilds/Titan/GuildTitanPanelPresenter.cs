using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Guilds;

public sealed class GuildTitanPanelPresenter : PanelBase<GuildTitanPanel>
{
    [SceneField] SceneObject _content = null!, _breakOverlay = null!, _overkillLabel = null!, _rewardsNews = null!, _nobody = null!;
    [SceneField] ImageFromBundle2 _place = null!;
    [SceneField] PrefabFromBundle _titan = null!;
    [SceneField] TitanHead _head = null!;
    [SceneField] Button _titanButton = null!, _rewardsButton = null!, _overkillInfo = null!;
    [SceneField] List<Button> _skillButtons = null!;
    [SceneField] SignButton _details = null!, _history = null!;
    [SceneField] ImageFromBundle2 _activeSkill = null!, _passiveSkill = null!;
    [SceneField] LocalizableText _rewardsTitle = null!;
    [SceneField] Text _damage = null!;
    [SceneField] TitanChests _ownChests = null!;
    [SceneField] ChangePreviewBarPresenter _ownBar = null!;
    [SceneField] GenericActionButton _fightButton = null!;
    [SceneField] RecycledRows _players = null!;
    [SceneField] Template _player = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] CreatureSkills _skills = null!;

    public override void Initialize() =>
        _players.SetViews<BossFightPlayerPresenter, TitanFightsPlayerData>(_player, (row, player) => row.Setup(player, () => Model.ShowTeamButtonClicked(player)));

    protected override void BindModel()
    {
        DisposeOnUnbind(_fightButton.Subscribe(Model.FightButtonClicked, Model.OnDisabledFightButtonClicked));
        DisposeOnUnbind(_rewardsButton.Subscribe(Model.RewardsButtonClicked));
        foreach (var button in _skillButtons.Append(_titanButton)) DisposeOnUnbind(button.Subscribe(Model.ShowTitanInfo));
        DisposeOnUnbind(_overkillInfo.Subscribe(Model.ShowOverkillModeInfo));
        DisposeOnUnbind(_details.Subscribe(Model.ShowTitanInfo));
        DisposeOnUnbind(_history.Subscribe(Model.OpenHistory));
        DisposeOnUnbind(_clock.Subscribe(_ => ShowBreak()));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _content.SetActive(Model.Boss != null);
        if (Model.Boss is not { } boss) return;
        _place.Setup(AssetPaths.BackgroundImage(boss.BattleConfig.BattlefieldName));
        if (_titan.Show(boss.Titan.AppearanceId))
        {
            var place = _titan.Rect.AnchoredPosition;
            _titan.Rect.MoveTo(place, .6f).From(place + new System.Numerics.Vector2(0, 700)).Ease(Eases.OutBounce);
        }
        _head.Setup(boss);
        var skills = _skills.Of(boss.Titan, showLevels: false);
        _activeSkill.Setup(skills.FirstOrDefault(skill => skill.Use == SkillUse.ACTIVE)?.Icon);
        _passiveSkill.Setup(skills.FirstOrDefault(skill => skill.Use == SkillUse.PASSIVE)?.Icon);
        _history.Object.SetActive(Model.CanViewHistory);
        ShowRewards();
        _fightButton.Setup("guild.titans.button.fight", boss.BattleConfig.GetPrice());
        ShowBreak();
        _nobody.SetActive(Model.PlayersList.Count == 0);
        _players.SetContent(Model.PlayersList, player => player.UserId);
    }

    void ShowRewards()
    {
        _rewardsNews.SetActive(Model.Debtor != null);
        _rewardsTitle.IDS = Model.Debtor != null ? "guild.titans.button.claim" : "guild.titans.button.reward";
        var damage = Model.Rewards.GetDamage(TitanRewardType.INDIVIDUAL);
        _damage.Value = Model.Debtor != null ? "" : _texts.FormatAsNumber(damage); // the news would lie on it
        // Each chest has the same piece of the bar, whatever damage it asks for.
        var tiers = Model.Rewards.GetTiers(TitanRewardType.INDIVIDUAL).OrderBy(tier => tier.DamageMin).ToArray();
        _ownChests.Setup([.. tiers.Select((tier, index) => ((index + .5f) / tiers.Length, tier.Tier, damage >= tier.DamageMin))]);
        int reached = tiers.Count(tier => damage >= tier.DamageMin);
        float before = reached > 0 ? tiers[reached - 1].DamageMin : 0, part = reached < tiers.Length ? (damage - before) / (tiers[reached].DamageMin - before) : 1;
        _ownBar.Value = tiers.Length == 0 || damage == 0 ? 0 : Math.Min(1, (reached - .5f + part) / tiers.Length);
    }

    void ShowBreak()
    {
        _fightButton.Interactable = Model.CanFight;
        _breakOverlay.SetActive(Model.IsBreak);
        _overkillLabel.SetActive(Model is { IsBreak: false, Boss.Titan.StartHealth: < 1 });
    }
}
