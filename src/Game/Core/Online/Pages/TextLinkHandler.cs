namespace Kestrane.Game.Core.Online.Pages;

/// <summary>Opens the link under a tap on the label of its object.</summary>
public sealed class TextLinkHandler : Component, IClickHandler
{
    public Action<string> Open { get; init; } = static address => WebPages.Open(address);

    public void OnClick(Touch touch)
    {
        if (Node.Get<Label>()?.LinkAt(Node.ToWorld(Node.FromScreen(touch.Point))) is { } link)
            Open(Uri.UnescapeDataString(link));
    }
}
