/*
 * Asks for the texts of one language through application/GetTranslations. The request names a
 * language and a version hash, and the response carries a hash of its own beside the texts.
 */
namespace Thornvale.Core.Net.Routes;

public class GetTranslationsMessage : ResponseOnlyMessage<GetTranslationsRequest, GetTranslationsResponse>
{
    public override string Name => "application/GetTranslations";
}

public class GetTranslationsRequest : BaseRequestMsg
{
    public string Language { get; set; } = "";
    public string VersionHash { get; set; } = "";
}

public class GetTranslationsResponse
{
    /// <summary>
    /// Null until a reply fills it, so check it before reading Ids.
    /// </summary>
    public TranslationsType? Translations { get; set; }
    public string VersionHash { get; set; } = "";

    public class TranslationsType
    {
        public string Language { get; set; } = "";
        public Dictionary<string, string> Ids { get; set; } = [];
    }
}
