namespace Thornvale.Core.Model.Promotions;

/// <summary>A content whose window shows words and pictures of its own. They stand under the keys that the window reads.</summary>
public abstract class CrmWindowContent : CrmContent
{
    public Dictionary<string, string> Texts { get; set; } = [];

    /// <summary>Where the pictures are.</summary>
    public Dictionary<string, string> Assets { get; set; } = [];
}
