using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: small pieces that many screens share, set up as features do it.</summary>
public sealed class WidgetsGallery : Component
{
    [SceneField] BadgePresenter[] _badges = [];
    [SceneField] ColoredIcon[] _sets = [];
    [SceneField] SimpleHeroIcon[] _heroes = [];
    [SceneField] SimpleHeroIconWithLevelFlag[] _flags = [];
    [SceneField] PlayerIconPresenter[] _players = [];
    [SceneField] PrizeList[] _prizes = [];
    [SceneField] SpeedTicketCheckbox[] _tickets = [];
    [SceneField] VersionBottomBar _version = null!;
    [SceneField] Text _log = null!;

    protected override void Awake()
    {
        foreach (var (place, badge) in _badges.Index()) badge.Setup(place);
        foreach (var (set, name) in _sets.Zip(["wolf", "flame", "royal", "random"])) set.Setup(name);
        _heroes[0].Setup("brannoc", ascension: 3, awake: 0, () => _log.Value = "Brannoc was clicked");
        _heroes[1].Setup("sylvenna", ascension: 6, awake: 4);
        _flags[0].Setup("oldwick", TileColor.BLUE, ascension: 5, awake: 1, level: 48);
        _flags[1].Setup("rook", TileColor.YELLOW, ascension: 0, awake: 0, level: 7);
        foreach (var player in _players)
            player.Setup(new() { Avatar = new() { AvatarName = "sylvenna" }, Level = 57, Prestige = 34, CurrentLeagueId = "gold_1", Tags = ["vip"] });
        RewardItem[] won = [new() { Name = "coin", Amount = 120_000 }, new() { Name = "gold", Amount = 50, Status = RewardStatus.SOLD },
            new() { Name = "healing_potion", Amount = 1 }];
        foreach (var (index, list) in _prizes.Index())
            list.SetPrizeList(Enumerable.Repeat(won, 1 + 2 * index).SelectMany(prizes => prizes), prize => _log.Value = $"It holds {prize.Amount}");
        _tickets[0].Setup(12, selected: true, resetTimestamp: 0, interactable: true);
        _tickets[1].Setup(0, selected: false, resetTimestamp: 9000, interactable: false);
        foreach (var ticket in _tickets) ticket.RefreshTimer(0);
        _version.Setup();
    }
}
