namespace Thornvale.Stage;

/// <summary>Fades and locks everything below its object.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;
    /// <summary>Whether buttons and the like below react.</summary>
    public bool Interactable { get; set; } = true;
    /// <summary>Whether the pointer finds what is below; without it, it finds what lies behind.</summary>
    public bool BlocksRaycasts { get; set; } = true;
    /// <summary>Forgets the groups above.</summary>
    public bool IgnoreParentGroups { get; set; }

    /// <summary>Whether all groups around an object let it react.</summary>
    public static bool AllowInteraction(SceneObject? o)
    {
        for (; o != null; o = o.Parent)
            if (o.Get<CanvasGroup>() is { ActiveAndEnabled: true } g)
            {
                if (!g.Interactable) return false;
                if (g.IgnoreParentGroups) return true;
            }
        return true;
    }
}
