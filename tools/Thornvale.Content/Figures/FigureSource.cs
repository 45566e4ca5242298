using Thornvale.Content.Building;

namespace Thornvale.Content.Figures;

/// <summary>
/// Every creature as a figure, and its pictures: "ID_avatar" is square, "ID_avatar_icon" a
/// small one, "ID_card" is higher, and "ID_eyelids" shuts the eyes on it. They depend only on the composed figure, so a change of
/// one head makes only those anew that wear it.
/// </summary>
public sealed class FigureSource : IAssetSource
{
    public IEnumerable<Asset> List(Workshop workshop)
    {
        var book = CreatureBook.Open(workshop);
        var paint = workshop.CodeHash("Figures", "../../src/Thornvale.Stage/Figures", Workshop.Colours);
        return book.Roster.AsParallel().AsOrdered().SelectMany(entry => List(book, entry, paint));
    }

    static IEnumerable<Asset> List(CreatureBook book, RosterEntry entry, string paint)
    {
        if (entry.Group == "props") yield break; // they are in pictures only
        var figure = Bytes(FigureBuilder.Build(book, entry));
        var bust = FigureBuilder.Build(book, entry, bust: true);
        var looks = $"{paint} {Workshop.Hash(System.Text.Encoding.UTF8.GetString(Bytes(bust)))}";
        yield return new(Bundle(entry.Group), "figure", entry.Id, "json", Workshop.Hash(System.Text.Encoding.UTF8.GetString(figure)), () => new(figure));
        if (entry.Group is "scrolls" or "trophies") yield break; // nobody shows their portraits, or somebody has painted them
        var icons = Bundle(entry.Group) == "local_narrators" ? "local_narrators" : "remote_creature_icons";
        yield return new(icons, "sprite", entry.Id + "_avatar", "webp", looks, () => Portrait.Draw(bust, 256, 256));
        yield return new(icons, "sprite", entry.Id + "_avatar_icon", "webp", looks + " icon", () => Portrait.Small(bust, 96));
        yield return new(icons, "sprite", entry.Id + "_card", "webp", looks + " card", () => Portrait.Draw(bust, 256, 344));
        if (entry.Group == "heroes") yield return new(icons, "sprite", entry.Id + "_eyelids", "webp", looks + " eyelids", () => Portrait.Eyelids(bust, 256, 344));
        if (Toy.Cast.TryGetValue(entry.Id, out var scale))
            yield return new("local_loadingscreens", "sprite", "toy_" + entry.Id, "webp", $"{paint} {Workshop.Hash(System.Text.Encoding.UTF8.GetString(figure))} toy {scale}",
                () => Toy.Draw(FigureBuilder.Build(book, entry), scale));
    }

    static byte[] Bytes(Stage.FigureData figure)
    {
        using var stream = new MemoryStream();
        figure.Write(stream);
        return stream.ToArray();
    }

    static string Bundle(string group) =>
        group switch
        {
            "heroes" => "remote_heroes0",
            "dragons" => "remote_heroes1",
            "enemies" => "remote_mobs1",
            "narrators" or "chests" or "training" => "local_narrators",
            "scrolls" => "local_scrolls",
            _ => "remote_mobs2",
        };
}
