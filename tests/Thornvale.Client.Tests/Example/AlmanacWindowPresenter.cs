namespace Thornvale.Client.Tests.Example;

public sealed class AlmanacWindowPresenter : WindowPresenter<AlmanacWindow>
{
    protected override void Close() => Model.Close();
}
