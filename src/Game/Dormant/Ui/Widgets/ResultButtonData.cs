namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>A button in a list of results.</summary>
/// <param name="Name">Its text.</param>
/// <param name="Color">An index into the skins of <see cref="ResultButtonIniter"/>.</param>
/// <param name="Callback">What a click does.</param>
public sealed record ResultButtonData(string Name, int Color, Action Callback);
