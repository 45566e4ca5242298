namespace Thornvale.Content.Pictures;

/// <summary>The ruby in two thorn leaves that sits on the corners of windows.</summary>
public sealed class Thorn : Picture
{
    /// <summary>0 for the upper left corner, then clockwise by 90.</summary>
    public float Turn { get; set; }

    protected override void Draw(SKCanvas c, SKRect r) => Gilding.Thorn(c, r.MidX, r.MidY, r.Width / 2, Turn);
}
