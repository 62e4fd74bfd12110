/*
 * Turns result data into a button that runs the data's callback.
 */
namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Builds the button of a <see cref="ResultButtonData"/>.</summary>
public static class ResultButtonIniter
{
    /// <summary>
    /// The order is the meaning of Color: 1 is gold, and an index outside 0 to 2 throws.
    /// </summary>
    static readonly Skin[] skins = [Skin.Green, Skin.Gold, Skin.Violet];

    public static PushButton Show(this ResultButtonData data, Node parent, Place place) =>
        parent.Button(skins[data.Color], data.Name, place, data.Callback, 600, 140);
}
