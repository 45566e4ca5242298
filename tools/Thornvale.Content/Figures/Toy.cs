using Thornvale.Content.Building;
using Thornvale.Content.Pictures;
using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>A picture of a whole figure at rest, for places that show it before its bundle is there. It stands on a box of 2 x 2 units.</summary>
static class Toy
{
    /// <summary>Who stands on the stage while the game loads, and how large.</summary>
    public static readonly Dictionary<string, float> Cast = new()
    {
        ["emberwing"] = 2.5f, ["emberwing_1"] = .6f, ["nyx"] = 1.3f, ["oldwick"] = 1.3f, ["sylvenna"] = 1.4f, ["rook"] = 1.4f, ["brannoc"] = 1.5f,
    };

    public static Made Draw(FigureData figure, float scale)
    {
        var painter = new FigurePainter(figure, figure, scale);
        var pose = new FigurePose(figure.Bones.Length).At(figure.Bones);
        var reach = painter.Reach(pose);
        using var image = painter.Draw(pose);
        using var bitmap = SKBitmap.FromImage(image);
        return PictureFile.Write(bitmap, new(-reach.Left - 1, -reach.Top - 1, -reach.Left + 1, -reach.Top + 1), [], null, soft: true);
    }
}
