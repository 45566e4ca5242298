namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>The sap in a branch, in the colour of the tree.</summary>
public sealed class LineSkillTreePresenter : Component
{
    [SceneField] ImageFromBundle2 _sap = null!;
    [SceneField] CanvasGroup _glow = null!;

    /// <summary>The places that the branch joins.</summary>
    public int From { get; set; }
    public int To { get; set; }

    public void Refresh(string tree, bool isGlowEnabled)
    {
        Rect.KillTweens();
        _sap.Setup($"oak_sap_{tree}_{From}_{To}", autoLifeCycle: false);
        _glow.Alpha = isGlowEnabled ? 1 : 0;
    }

    public Tween AnimateLine(float duration) => _glow.FadeTo(1, duration).From(0);
}
