namespace Thornvale.Stage;

/// <summary>A component that wants a call each frame while it is enabled and active. dt follows the loop's time scale.</summary>
public interface IUpdate { void Update(float dt); }
