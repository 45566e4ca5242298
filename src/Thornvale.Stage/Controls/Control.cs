namespace Thornvale.Stage;

/// <summary>Something that the player operates. When it is off, its pictures and texts turn grey.</summary>
public abstract class Control : Component
{
    bool _interactable = true;

    /// <summary>Whether it is switched on by itself.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value) return;
            _interactable = value;
            ShowInteractable();
            InteractableChanged?.Invoke(value);
        }
    }

    /// <summary>Leaves the look of the off state to others.</summary>
    public bool KeepLook { get; set; }
    /// <summary>Whether it reacts now: the groups around it may lock it too.</summary>
    public bool Reacts => _interactable && ActiveAndEnabled && CanvasGroup.AllowInteraction(Object);
    /// <summary>What the player has started with it still runs, and it takes no further click.</summary>
    public bool Busy => Game.Actions.Runs(this);
    public event Action<bool>? InteractableChanged;

    internal override void BeforeAwake()
    {
        if (!_interactable) ShowInteractable();
        bool found = Object.Components.Any(c => c is Graphic { Raycast: true }), small = Rect.Size.X < HitArea.Least || Rect.Size.Y < HitArea.Least;
        if (Object.Get<HitArea>() == null && (!found || small)) Object.Add<HitArea>();
    }

    void ShowInteractable()
    {
        if (KeepLook || Object == null) return;
        foreach (var image in Object.GetAllInChildren<Image>(includeInactive: true)) image.Grey = !_interactable;
        foreach (var text in Object.GetAllInChildren<Text>(includeInactive: true)) text.Grey = !_interactable;
    }
}
