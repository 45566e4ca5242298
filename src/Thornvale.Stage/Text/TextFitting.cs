namespace Thornvale.Stage;

/// <summary>Brings a text into its box: it shrinks down to the smallest size, then wraps, then ends in dots.</summary>
static class TextFitting
{
    /// <summary>How far a label goes below its smallest size rather than break a word.</summary>
    const float ForWholeWords = .8f;

    public static TextLayout Fit(Markup markup, TextShape shape, Fonts fonts, float width, float height, float smallest)
    {
        TextLayout With(TextShape s) => new(markup, s, fonts, width);
        bool Fits(TextLayout layout) => layout.Width <= width + .5f && (layout.Lines.Count <= 1 || layout.Height <= height + layout.Size * .2f);

        var layout = With(shape);
        if (Fits(layout)) return layout;
        if (shape.Size > smallest)
        {
            // One line shrinks by its width; of several lines nobody knows before.
            float size = shape.Wrap ? Largest(smallest, shape.Size, s => Fits(With(shape with { Size = s })))
                : MathF.Floor(shape.Size * width / layout.Width * 4) / 4;
            shape = shape with { Size = Math.Max(smallest, size) };
            if (Fits(layout = With(shape))) return layout;
        }
        if (!shape.Wrap && layout.Height * 2 <= height + shape.Size * .2f)
        {
            shape = shape with { Wrap = true };
            layout = With(shape);
            if (layout.BreaksWord)
            {
                float size = Largest(shape.Size * ForWholeWords, shape.Size, s => !With(shape with { Size = s }).BreaksWord);
                if (With(shape with { Size = size }) is { BreaksWord: false } whole && Fits(whole)) return whole;
            }
            if (Fits(layout)) return layout;
        }
        int length = (int)Largest(0, markup.Text.Length, n => Fits(new(markup.Cut((int)n), shape, fonts, width)), 1);
        return new(markup.Cut(length), shape, fonts, width);
    }

    /// <summary>The largest number for which the test holds; it holds for all smaller ones.</summary>
    static float Largest(float low, float high, Func<float, bool> holds, float exact = .5f)
    {
        while (high - low > exact)
        {
            float middle = exact == 1 ? MathF.Floor((low + high) / 2) : (low + high) / 2;
            if (holds(middle)) low = middle; else high = middle;
        }
        return low;
    }
}
