namespace Thornvale.Client.Ui.Framework;

/// <summary>For window presenters that want other than the default treatment.</summary>
public interface IWindowOptions
{
    bool UseCurtain { get; }
    /// <summary>Hide the window below while this one is open.</summary>
    bool HideParentWindow { get; }
    /// <summary>A tap on the curtain or the back key may close this window.</summary>
    bool CanDefaultClose { get; }
    bool TransparentCurtain { get; }
}

/// <summary>For presenters with a canvas of their own, so that the stack can put them above each other.</summary>
public interface IWindowLayer
{
    void SetSortingOrder(int baseSortingOrder, string sortingLayer);
}
