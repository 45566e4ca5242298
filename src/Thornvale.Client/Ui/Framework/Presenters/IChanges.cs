namespace Thornvale.Client.Ui.Framework;

/// <summary>Tells who draws it that something is different. Follow it in <c>BindModel</c>.</summary>
public interface IChanges
{
    event Action? OnChange;
}
