using System.Reflection;
using Autofac;
using Autofac.Features.ResolveAnything;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>What the gallery can show: layout files as they are, and sample models on the layers of the game.</summary>
public sealed class GalleryPages(Game game, ClientApp app, IEnumerable<Assembly> assemblies)
{
    const string SceneName = "Gallery", Page = "Gallery";
    readonly Templates _templates = app.Get<Templates>();
    readonly Dictionary<string, MethodInfo> _samples = assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsDefined(typeof(GallerySamplesAttribute)))
        .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static)).ToDictionary(sample => sample.Name);
    /// <summary>Also makes what nobody has registered, such as models.</summary>
    readonly ILifetimeScope _services = app.Scope.Container.BeginLifetimeScope(services => services.RegisterSource(new AnyConcreteTypeNotAlreadyRegisteredSource()));

    /// <summary>The pages of the kit, then every sample.</summary>
    public IEnumerable<string> Names =>
        _templates.Names.Where(name => name.EndsWith(Page, StringComparison.Ordinal)).Order().Concat(_samples.Keys.Order());

    /// <summary>Takes away what is shown.</summary>
    /// <param name="name">A layout file, a sample, or the presenter of a sample.</param>
    /// <param name="anew">Builds all scenes again: their layout files may have changed.</param>
    public async Task Show(string name, bool anew = true)
    {
        await app.Get<WindowStack>().Clear();
        foreach (var scene in game.Scenes.Skip(1).Reverse().Where(scene => anew || scene.Name == SceneName).ToArray()) scene.Unload();
        if (anew)
        {
            foreach (var map in game.Scenes[0].Root.GetAllInChildren<PresenterMap>(includeInactive: true)) map.Forget();
            await app.LoadScenes();
        }
        if (_samples.GetValueOrDefault(name) is { } sample) await ShowSample(sample);
        else if (PresenterIndex.ModelOf(_templates.Component(name)) is not { } model) ShowLayout(name);
        else if (_samples.Values.FirstOrDefault(other => other.ReturnType == model) is { } ofModel) await ShowSample(ofModel);
        else
        {
            game.Log.Warn($"{name} is shown without a model: a class with [GallerySamples] can make a {model.Name}");
            ShowLayout(name);
        }
    }

    void ShowLayout(string name)
    {
        app.Get<ExclusivePanelManager>().SwitchTo(null).Forget(); // a scene may have opened a screen by itself
        var canvas = game.NewScene(SceneName).AddRoot(new SceneObject("canvas"));
        canvas.Rect.Fill();
        canvas.Add<Canvas>();
        _templates.Get("MenuBackground").Instantiate(canvas);
        var page = new SceneObject("page", canvas);
        page.Rect.Fill();
        if (name.EndsWith(Page, StringComparison.Ordinal)) page.Add<Column>(); // like the screens of the game in a wide window
        if (_templates.Get(name).Instantiate(page).Get<IPresenter>() is { } presenter) presenter.Visible = true;
    }

    async Task ShowSample(MethodInfo sample)
    {
        var model = sample.Invoke(null, BindingFlags.DoNotWrapExceptions, null,
            [.. sample.GetParameters().Select(parameter => _services.Resolve(parameter.ParameterType))], null)!;
        if (LayerFor(model) == null) // its scene loads when the feature is opened
            await app.Get<LogicRegistry>().Get<RootScene>()!.LoadScenes([.. app.Get<ApplicationFeaturesMap>().FeaturesMap.Values.SelectMany(f => f.Scenes)]);
        var layer = LayerFor(model) ?? UsualLayer(model)
            ?? throw new InvalidOperationException($"no layer has a presenter for {model.GetType().Name}: does a layout file have its name, or a scene register it?");
        if (((Component)layer).Object.GetInParents<RootPanelPresenter>() != null) await app.Get<ExclusivePanelManager>().SwitchTo(app.Get<RootPanel>());
        layer.Show(model).Forget();
    }

    IModelLayer? LayerFor(object model) =>
        game.Scenes[0].Root.GetAllInChildren<IModelLayer>(includeInactive: true).Find(layer => layer.PresenterMap.Draws(model));

    /// <summary>For a model whose presenter nobody has registered.</summary>
    IModelLayer? UsualLayer(object model) => app.Get<PresenterIndex>().Find(model.GetType()) is not { } file ? null
        : _templates.Component(file.Name)!.IsAssignableTo(typeof(IWindowLayer)) ? app.Get<WindowStack>() : app.Get<RootPanel>().DefaultPanel;
}
