namespace Thornvale.Content.Pictures;

/// <summary>
/// An icon as a painted wooden piece that reads on any ground, perhaps with a small mark at its lower right. A recipe may be written
/// as a text: "broadsword red triangle-up green" names icon, tone, mark and the mark's tone.
/// </summary>
public sealed class Item : Picture
{
    public required string Icon { get; set; }
    public Coat Tone { get; set; } = Tones.Gold;
    public string? Mark { get; set; }
    public Coat MarkTone { get; set; } = Tones.Gold;

    /// <summary>Turns the icon, but not the light: in degrees with the clock.</summary>
    public float Turn { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        if (Turn != 0) PlaceTurned(c, r);
        else Place(c, Icon, r.MidX, r.MidY, r.Width * (Mark == null ? .9f : .82f), Tone);
        if (Mark != null) Place(c, Mark, r.Right - r.Width * .21f, r.Bottom - r.Width * .21f, r.Width * .4f, MarkTone);
    }

    void PlaceTurned(SKCanvas c, SKRect r)
    {
        var turn = SKMatrix.CreateRotationDegrees(Turn);
        using var shape = Icons.Shape(Icon).Map(turn);
        using var board = Icons.Board(Icon).Map(turn);
        var fit = Fit(shape.TightBounds, r.MidX, r.MidY, r.Width * .9f);
        Relief.Item(c, shape.Map(fit), board.Map(fit), r.Width * .9f, Tone.Tone);
    }

    static void Place(SKCanvas c, string icon, float x, float y, float size, Coat coat)
    {
        using var sign = Signs.Find(icon, x, y, size);
        if (sign != null)
        {
            Relief.Item(c, sign, sign, size, coat.Tone, coat.In(sign.TightBounds));
            return;
        }
        using var shape = Icons.At(icon, x, y, size);
        Relief.Item(c, icon, x, y, size, coat.Tone, second: coat.In(shape.TightBounds));
    }
}
