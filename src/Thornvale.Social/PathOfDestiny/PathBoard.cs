using Thornvale.Client.Services.Quests;
using Thornvale.Social.Profile;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>A board game of a hundred stones: golden behind the player's piece, with a sign wherever a part of the game begins, and the last prize on top.</summary>
public sealed class PathBoard : Component
{
    const float Hop = .35f, HopHeight = 40;

    [SceneField] RectTransform _stones = null!, _piece = null!, _glow = null!;
    [SceneField] Template _stone = null!, _sign = null!;
    [SceneField] Sprite _ahead = null!, _behind = null!;
    [SceneField] Figure _player = null!, _summit = null!;
    [Inject] PlayerFigures _figures = null!;
    [Inject] GameConfig _config = null!;
    [Inject] PathOfDestinyService _path = null!;
    [Inject] IAssets _assets = null!;
    readonly List<Image> _laid = [];
    int _done = -1;

    /// <summary>The first step of each kind gets its sign, by the name of its quest.</summary>
    static readonly Dictionary<string, string> Signs = new()
    {
        ["count_open_scroll"] = "feature_altar", ["count_upgrade_artifact"] = "feature_gear", ["count_use_dragon_skill"] = "feature_dragons",
        ["count_purchase_at_market"] = "feature_market", ["win_pvp_offense"] = "feature_arena", ["count_join_guild"] = "feature_guild",
        ["count_place_hero_on_training"] = "feature_training", ["fight_titan"] = "feature_titans", ["win_dungeon"] = "feature_dungeons",
        ["count_awake_hero"] = "feature_awakening", ["fight_guild_war"] = "feature_guild_wars",
    };

    public void Show(int done, RewardItem? summit)
    {
        if (_laid.Count == 0) LayStones();
        var last = Math.Min(done, PathStones.Count);
        foreach (var (index, stone) in _laid.Index()) stone.Sprite = index < last ? _behind : _ahead;
        var place = PathStones.Of(Math.Clamp(last + 1, 1, PathStones.Count));
        if (_done >= 0 && last > _done) _piece.JumpTo(place, HopHeight, 1, Hop);
        else if (last != _done) _piece.AnchoredPosition = place;
        _glow.AnchoredPosition = place;
        _done = last;
        _player.Data = _figures.Own;
        _summit.Data = _figures.Find(summit?.Name);
    }

    void LayStones()
    {
        var shown = new HashSet<string>();
        foreach (var (index, step) in _path.GetQuests().Take(PathStones.Count).Index())
        {
            var stone = _stone.Instantiate<Image>(_stones.Object);
            stone.Rect.AnchoredPosition = PathStones.Of(index + 1);
            _laid.Add(stone);
            if (!_config.QuestsConfig.TryGetValue(step.Quest.Id, out var quest) || !Signs.TryGetValue(quest.Name, out var picture) || !shown.Add(picture)) continue;
            var sign = _sign.Instantiate<Image>(_stones.Object);
            sign.Sprite = _assets.Get<Sprite>(picture);
            sign.Rect.AnchoredPosition = PathStones.Of(index + 1) + new System.Numerics.Vector2(0, 8);
        }
    }
}
