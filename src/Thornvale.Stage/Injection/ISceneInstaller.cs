using Autofac;

namespace Thornvale.Stage;

/// <summary>A component of a scene that registers services, or its own scene objects, for that scene. Runs before anything awakes.</summary>
public interface ISceneInstaller { void Install(ContainerBuilder services); }
