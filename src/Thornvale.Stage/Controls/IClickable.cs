namespace Thornvale.Stage;

/// <summary>What can be clicked: a button, or a piece with one on its object.</summary>
public interface IClickable
{
    SceneObject Object { get; }
    Button Button => Object.Get<Button>() ?? throw new InvalidOperationException($"{Object.Path} has no button");
}
