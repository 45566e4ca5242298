using System.Reflection;
using Autofac;
using Autofac.Features.ResolveAnything;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>What the gallery can show: layout files as they are, and sample models on the layers of the game.</summary>
public sealed class GalleryPages
{
    const string SceneName = "Gallery", Page = "Gallery";
    readonly Game _game;
    readonly ClientApp _app;
    readonly Templates _templates;
    readonly Dictionary<string, MethodInfo> _samples;
    /// <summary>Also makes what nobody has registered, such as models.</summary>
    readonly ILifetimeScope _services;

    public GalleryPages(Game game, ClientApp app, IEnumerable<Assembly> assemblies)
    {
        (_game, _app, _templates) = (game, app, app.Get<Templates>());
        _samples = assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsDefined(typeof(GallerySamplesAttribute)))
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static)).ToDictionary(sample => sample.Name);
        _services = app.Scope.Container.BeginLifetimeScope(services => services.RegisterSource(new AnyConcreteTypeNotAlreadyRegisteredSource()));
    }

    /// <summary>The pages of the kit, then every sample.</summary>
    public IEnumerable<string> Names =>
        _templates.Names.Where(name => name.EndsWith(Page, StringComparison.Ordinal)).Order().Concat(_samples.Keys.Order());

    /// <summary>Takes away what is shown, and builds the scenes anew: their layout files may have changed.</summary>
    /// <param name="name">A layout file, a sample, or the presenter of a sample.</param>
    public async Task Show(string name)
    {
        foreach (var scene in _game.Scenes.Skip(1).Reverse().ToArray()) scene.Unload();
        await _app.LoadScenes();
        if (_samples.GetValueOrDefault(name) is { } sample) await ShowSample(sample);
        else if (Presenter(name) is not { } model) ShowLayout(name);
        else if (_samples.Values.FirstOrDefault(other => other.ReturnType == model) is { } ofModel) await ShowSample(ofModel);
        else
        {
            _game.Log.Warn($"{name} is shown without a model: a class with [GallerySamples] can make a {model.Name}");
            ShowLayout(name);
        }
    }

    void ShowLayout(string name)
    {
        _app.Get<ExclusivePanelManager>().SwitchTo(null).Forget(); // a scene may have opened a screen by itself
        var canvas = _game.NewScene(SceneName).AddRoot(new SceneObject("canvas"));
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
            await _app.Get<LogicRegistry>().Get<RootScene>()!.LoadScenes([.. _app.Get<ApplicationFeaturesMap>().FeaturesMap.Values.SelectMany(f => f.Scenes)]);
        var layer = LayerFor(model) ?? throw new InvalidOperationException($"no layer has a presenter for {model.GetType().Name}: does a scene register it?");
        if (((Component)layer).Object.GetInParents<RootPanelPresenter>() != null) await _app.Get<ExclusivePanelManager>().SwitchTo(_app.Get<RootPanel>());
        layer.Show(model).Forget();
    }

    IModelLayer? LayerFor(object model) =>
        _game.Scenes[0].Root.GetAllInChildren<IModelLayer>(includeInactive: true).Find(layer => layer.PresenterMap.Draws(model));

    /// <summary>The class of the model that a presenter draws.</summary>
    Type? Presenter(string name)
    {
        for (var type = _templates.Component(name); type != null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PanelBase<>)) return type.GenericTypeArguments[0];
        return null;
    }
}
