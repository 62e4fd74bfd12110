using Kestrane.Game.Dormant.Ui.Writing;

namespace Kestrane.Game.Dormant.Ui.Movers;

/// <summary>
/// A text that is drawn in the same layer as the picture that it stands on. The game uses the builders in <c>Texts</c>.
/// </summary>
public sealed class SpriteText : Component
{
    public string DisplayText { get; init; } = "1";

    public void UpdateText(string text)
    {
        if (Node.Parent?.GetAbove<Canvas>() is { } layer)
            Node.Get<Canvas>()?.SortingOrder = layer.SortingOrder;
        Node.SetText(text);
    }

    protected override void OnStart() => UpdateText(DisplayText);
}
