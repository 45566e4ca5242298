namespace Thornvale.Client.Ui.Framework;

/// <summary>For window presenters that want other than the default treatment.</summary>
public interface IWindowOptions
{
    bool UseCurtain => true;
    /// <summary>Hide the window below while this one is open.</summary>
    bool HideParentWindow => false;
    /// <summary>A tap on the curtain or the back key may close this window.</summary>
    bool CanDefaultClose => true;
    /// <summary>A tap on the curtain may do so. One that was meant for something else must not lose what the player has written.</summary>
    bool ClosesByTap => true;
    bool TransparentCurtain => false;
    /// <summary>The back key closes this window even in a lesson, which otherwise keeps the player where he is.</summary>
    bool ClosesInLessons => false;
}

/// <summary>For presenters with a canvas of their own, so that the stack can put them above each other.</summary>
public interface IWindowLayer
{
    void SetSortingOrder(int baseSortingOrder, string sortingLayer);
}
