namespace Thornvale.Stage;

/// <summary>A service that wants a call each frame.</summary>
public interface ITick { void Tick(float dt); }
