namespace Thornvale.Arena.Pvp;

public sealed class PvpLeagueElementPresenter : Component
{
    [SceneField] LeagueBadge _leagueBadge = null!;
    [SceneField] Text _points = null!, _name = null!, _standing = null!;
    [SceneField] PrizeList _prizes = null!;
    [SceneField] SceneObject _goldenFrame = null!, _own = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ItemTooltipHelper _itemTooltipHelper = null!;

    public void Show(PvpLeagueElement element)
    {
        var league = element.League;
        _leagueBadge.Setup(league.Id);
        _points.Value = _texts.GetText(league.Requirements.RankingPlace > 0 ? "pvp.leagues.points_and_place" : "pvp.reward.points",
            _texts.FormatAsNumber(league.Requirements.RankingPoints), _texts.FormatAsNumber(league.Requirements.RankingPlace));
        _prizes.SetPrizeList(element.Prizes, prize => _itemTooltipHelper.OpenItemWindowAsync(prize, CreatureWindowLocation.PVP).Forget());
        _goldenFrame.SetActive(element.Player != null);
        _own.SetActive(element.Player != null);
        if (element.Player == null) return;
        _player.Setup(element.Player);
        _name.Value = Text.Escape(element.Player.Username);
        _standing.Value = _texts.GetText("pvp.leagues.standing", _texts.FormatAsNumber(element.Points), _texts.FormatAsNumber(element.Place));
    }
}
