using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Reads which help pages stand in which chapter of the library.</summary>
static class LibraryReader
{
    /// <summary>The heading of places outside the game.</summary>
    const string Places = "places";

    public static void Read(JObject chapters, LibraryCategoriesSectionsConfig library) => library.AddRange(
        from chapter in chapters.Properties()
        select new LibraryMainCategorySectionConfig
        {
            MainCategory = chapter.Name, IconId = chapter.Name,
            AdditionalCategories =
            [
                .. from heading in ((JObject)chapter.Value).Properties()
                select new AdditionalCategoryConfig
                {
                    NameId = heading.Name, Subcategories = [.. heading.Value.Select(page => Read((string)page!, heading.Name == Places))],
                },
            ],
        });

    static LibrarySubcategoryConfig Read(string name, bool isPlace) =>
        isPlace ? new() { NameId = name, Url = name, LinkType = LinkType.SOCIAL } : new() { NameId = name, Url = $"{name}.html" };
}
