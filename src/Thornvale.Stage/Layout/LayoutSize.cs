namespace Thornvale.Stage;

/// <summary>How long a group makes a child: it starts from Preferred, gives up to Min when room lacks, and grows by its part of Flexible.</summary>
readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    /// <summary>A child keeps the size from its "at", unless it has a LayoutElement or fits its content.</summary>
    public static LayoutSize Of(SceneObject o, int axis)
    {
        var element = o.Get<LayoutElement>();
        var fit = o.Get<FitContent>() is { } f && f.Fits(axis) ? f : null;
        if (element != null && element.Controls(axis, out float min, out float preferred, out float flexible))
        {
            if (preferred < 0) preferred = fit?.Wanted(axis) ?? Content(o, axis);
            min = Math.Max(0, min);
            return new(min, Math.Max(min, preferred), Math.Max(0, flexible));
        }
        float size = fit?.Wanted(axis) ?? o.Rect.Size.At(axis);
        return new(size, size, 0);
    }

    /// <summary>A group decides alone: the picture behind it follows.</summary>
    public static float Content(SceneObject o, int axis)
    {
        if (o.Get<LayoutGroup>() is { Enabled: true } group) return group.ContentSize(axis);
        float size = 0;
        var components = o.ComponentList;
        for (int i = 0; i < components.Count; i++) if (components[i] is IContentSize { } c && components[i].Enabled) size = Math.Max(size, c.ContentSize(axis));
        return size;
    }
}
