namespace Thornvale.Client.Services.Resources;

/// <summary>The tabs of the <see cref="GameResourcesWindow"/>.</summary>
public enum CardAssetsTab { HERO, DUSTS, DRAGON }
