namespace Thornvale.Core.Model.State;

/// <summary>Tells the whole state from a part of it.</summary>
public class DirtableData
{
    /// <summary>The number of the server's last update; 0 before the first.</summary>
    public int Counter { get; set; }
    public bool FullGamestate { get; set; }
}
