namespace Thornvale.Client.Ui.Framework;

/// <summary>Puts models on the screen, with the presenters that its map knows.</summary>
public interface IModelLayer
{
    PresenterMap PresenterMap { get; }
    Task Show(object model);
}
