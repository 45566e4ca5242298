namespace Thornvale.DevTools;

/// <summary>Lies over the game and lets clicks through.</summary>
public sealed class DiagnosticsLines : Component, IUpdate
{
    const int Shown = 20;
    [SceneField] Text _lines = null!;
    [Inject] DiagnosticsService _diagnostics = null!;
    [Inject] TimeProvider _time = null!;

    public void Update(float dt) => _lines.Value = string.Join("<br>", _diagnostics.Items.Take(Shown).Select(item => item.Show(_time)));
}
