namespace Thornvale.Client.Ui.Framework;

/// <summary>Presenters of one template for models that come and go often, reused.</summary>
/// <param name="home">Where free presenters wait, and where a new one stands until its layer places it.</param>
public sealed class PresenterFactory<T>(Template template, SceneObject home, IInjector? injector = null) : IPresenterFactory where T : Component, IPresenter
{
    readonly Pool<T> _pool = new(template, home, injector, static presenter =>
    {
        presenter.Initialize();
        presenter.Lifetime.Register(presenter.Destroy);
    });

    public IPresenter CreatePresenter() => _pool.Take(home);
    public void DestroyPresenter(IPresenter presenter) => _pool.Return((T)presenter);
}
