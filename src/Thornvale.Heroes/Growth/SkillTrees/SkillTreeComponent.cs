namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>The tree itself. All trees grow alike: the layout has a place for each node and a line for each branch between them.</summary>
public sealed class SkillTreeComponent : Component
{
    /// <summary>Seconds, for each step of a change.</summary>
    const float Step = .5f;

    [SceneField] SkillTreeNodePresenter[] _nodes = [];
    [SceneField] LineSkillTreePresenter[] _lines = [];
    [SceneField] ImageFromBundle2 _crown = null!, _soil = null!, _leftSoil = null!, _rightSoil = null!, _root = null!, _trunk = null!;
    [SceneField] CanvasGroup _trunkGroup = null!;
    [SceneField] ParticleEmitter _leaves = null!, _shaken = null!;
    [Inject] IAssets _assets = null!;
    HeroSkillTreeDisplayData _tree = null!;

    public void Setup(Func<int, Task> skillNodeClicked, Action<int> skillNodeLongPress)
    {
        foreach (var (place, node) in _nodes.Index()) (node.Clicked, node.LongPressed) = (() => skillNodeClicked(place), () => skillNodeLongPress(place));
    }

    public void Refresh(HeroSkillTreeDisplayData tree)
    {
        _tree = tree;
        var season = $"{tree.MainAttribute}".ToLowerInvariant();
        _crown.Setup($"oak_crown_{season}", autoLifeCycle: false);
        foreach (var soil in (ImageFromBundle2[])[_soil, _leftSoil, _rightSoil]) soil.Setup($"oak_soil_{season}", autoLifeCycle: false);
        _root.Setup($"oak_root_{season}{(tree.IsMainStatMaxedOut ? "" : "_low")}", autoLifeCycle: false);
        _trunk.Setup($"oak_sap_{season}_trunk", autoLifeCycle: false);
        _trunkGroup.Alpha = tree.IsMainStatMaxedOut ? 1 : 0;
        foreach (var (node, data) in _nodes.Zip(tree.AllNodes)) node.Refresh(data);
        ShowLeaves(season);
        foreach (var line in _lines) line.Refresh(season, tree.AllNodes[line.From].IsOwnedByHero);
    }

    /// <summary>What has been learnt turns gold, the sap runs on, and the next places open.</summary>
    public Sequence CreateBuyNodeSequence(int bought, HeroSkillTreeDisplayData tree)
    {
        var before = _tree;
        _tree = tree;
        var sequence = new Sequence().Insert(0, _nodes[bought].ChangeTo(tree.AllNodes[bought], Step)).Insert(0, _shaken.Play);
        foreach (var line in _lines.Where(line => line.From == bought)) sequence.Insert(Step, line.AnimateLine(Step));
        foreach (int place in tree.AllNodes[bought].Config.NodesUnlocking)
            if (tree.AllNodes[place].IsAvailableToUnlock && !before.AllNodes[place].IsAvailableToUnlock)
                sequence.Insert(Step * 2, CreateNodeUnlockTween(place, tree));
        return sequence;
    }

    void ShowLeaves(string season)
    {
        var leaves = _assets.Get<ParticleEffect>($"leaves_{season}");
        if (_leaves.Effect == leaves) return;
        (_leaves.Effect, _shaken.Effect) = (leaves, _assets.Get<ParticleEffect>($"shaken_{season}"));
        _leaves.Play();
    }

    public Sequence CreateNodeUnlockTween(int place, HeroSkillTreeDisplayData tree) => _nodes[place].ChangeTo(tree.AllNodes[place], Step);

    /// <summary>The sap rises from the root into the trunk.</summary>
    public Tween FillTrunk() => _trunkGroup.FadeTo(1, Step).From(0);
}
