namespace Thornvale.Client.Ui.Framework;

/// <summary>Tells who draws it that something is different. Follow it in <c>BindModel</c>.</summary>
public interface IChanges
{
    event Action? OnChange;
}

/// <summary>The same, for models that speak of it in the past tense.</summary>
public interface IChanged
{
    event Action? OnChanged;
}
