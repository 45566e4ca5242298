using System.Globalization;

namespace Thornvale.Server;

/// <summary>Why nothing starts, in words for the player. Like the reason of a refusal, the English sentence is the key of its own text in other languages.</summary>
/// <param name="reason">With a place for <paramref name="about"/>.</param>
public class StartException(string reason, object about, Exception? inner = null) : IOException(string.Format(CultureInfo.InvariantCulture, reason, about), inner)
{
    public string Reason => reason;
    public object About => about;
}
