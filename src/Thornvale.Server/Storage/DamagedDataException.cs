namespace Thornvale.Server.Storage;

/// <summary>The server's data can't be read any more.</summary>
/// <param name="copied">When the copy was made that can take their place; nothing without one.</param>
public sealed class DamagedDataException(string file, DateTime? copied, Exception? inner = null)
    : StartException("The file with all that players have can't be read: {0}", file, inner)
{
    public string File => file;
    public DateTime? Copied => copied;
}
