namespace Thornvale.Stage.Tests;

/// <summary>A component that notes its callbacks, and runs what a test puts into them.</summary>
sealed class Probe : Component, IUpdate, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public List<string> Story = new();
    public Action<string>? On;

    void Note(string what) { Story.Add($"{Object.Name} {what}"); On?.Invoke(what); }
    protected override void Awake() => Note("awake");
    protected override void OnEnable() => Note("on");
    protected override void OnDisable() => Note("off");
    protected override void OnDestroy() => Note("end");
    public void Update(float dt) => Note("update");
    public void OnPointerDown(PointerEvent e) => Note("down");
    public void OnPointerUp(PointerEvent e) => Note("up");
    public void OnPointerClick(PointerEvent e) => Note("click");
    public void OnPointerEnter(PointerEvent e) => Note("enter");
    public void OnPointerExit(PointerEvent e) => Note("exit");
}
