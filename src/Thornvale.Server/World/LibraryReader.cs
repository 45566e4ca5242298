using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Config;

namespace Thornvale.Server.World;

/// <summary>Reads which help pages stand in which chapter of the library.</summary>
static class LibraryReader
{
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
                    NameId = heading.Name, Subcategories = [.. heading.Value.Select(page => new LibrarySubcategoryConfig { NameId = (string)page!, Url = $"{page}.html" })],
                },
            ],
        });
}
