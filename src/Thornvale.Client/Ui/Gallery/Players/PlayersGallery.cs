using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: players as they meet in the arena, and its leagues.</summary>
public sealed class PlayersGallery : Component
{
    [SceneField] PlayerRow[] _rows = [];
    [SceneField] LeagueBadge[] _badges = [];
    [SceneField] LeagueProgressBarPresenter _progress = null!;
    [Inject] GameConfig _config = null!;

    static readonly string[] Leagues = ["gold_2", "wooden_1", "bronze_1", "silver_2", "gold_3", "platinum_1", "diamond_2", "challenger"];

    protected override void Awake()
    {
        var heroes = GallerySamples.Heroes(_config);
        foreach (var (index, row) in _rows.Index())
        {
            row.Setup(new()
            {
                ProfileInfo = new()
                {
                    Username = index == 0 ? "Quince" : "Bad Luck Bo", Level = 24, Tags = index == 1 ? [PlayerIconPresenter.ComputerTag] : [],
                    Avatar = new() { AvatarName = heroes[index].CreatureConfigId },
                },
                ArenaPoints = 2610 - index * 800,
                DefenseTeam = new()
                {
                    TeamPower = 13020,
                    Heroes = [.. heroes.Skip(index).Take(5).Select((hero, place) =>
                        new PvpSimpleHero { CreatureConfigId = hero.CreatureConfigId, Level = 60 - place * 13, Ascension = 5 - place })],
                },
            });
            row.Off = index == 2;
        }
        foreach (var (index, badge) in _badges.Index()) badge.Setup(Leagues[index % Leagues.Length]);
        _progress.Setup(.7f, "2,430/2,500");
    }
}
