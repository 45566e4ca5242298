namespace Thornvale.Core.Model.Config;

/// <summary>The table of contents of the library in the game.</summary>
public class LibraryCategoriesSectionsConfig : List<LibraryMainCategorySectionConfig>;

public class LibraryMainCategorySectionConfig
{
    public string MainCategory { get; set; } = "";
    public string IconId { get; set; } = "";
    public List<AdditionalCategoryConfig> AdditionalCategories { get; set; } = [];
}

public class AdditionalCategoryConfig
{
    public string NameId { get; set; } = "";
    public List<LibrarySubcategoryConfig> Subcategories { get; set; } = [];
}

public class LibrarySubcategoryConfig
{
    public string NameId { get; set; } = "";
    public string Url { get; set; } = "";
    public LinkType LinkType { get; set; }
}

public enum LinkType
{
    /// <summary>A help page inside the game.</summary>
    HTML,

    /// <summary>A page outside of it.</summary>
    SOCIAL,
}
