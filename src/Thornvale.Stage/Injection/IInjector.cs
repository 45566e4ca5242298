namespace Thornvale.Stage;

/// <summary>Fills the [Inject] fields of a component.</summary>
public interface IInjector { void Inject(Component component); }
