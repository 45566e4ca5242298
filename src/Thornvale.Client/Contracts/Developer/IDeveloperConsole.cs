namespace Thornvale.Client.Contracts.Developer;

/// <summary>Shows the last lines of the log over everything. Only there for developers.</summary>
public interface IDeveloperConsole
{
    bool LogsVisible { get; set; }
}
