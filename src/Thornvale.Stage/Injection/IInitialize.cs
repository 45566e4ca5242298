namespace Thornvale.Stage;

/// <summary>A service that wants a call once, after it was made.</summary>
public interface IInitialize { void Initialize(); }
