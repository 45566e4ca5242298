namespace Thornvale.Client.Ui.Framework;

/// <summary>A window that answers whoever has opened it with <see cref="WindowStack.Ask{T}"/>.</summary>
public interface IQuestion<TAnswer>;
