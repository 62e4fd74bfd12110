namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>
/// An image whose picture may take a while. An hourglass rocks meanwhile, and an answer that was overtaken is dropped.
/// </summary>
public sealed class LatePicture(Image image) : Component
{
    int requests;
    Node? waiting;

    /// <param name="load">Starts the loading, and calls back at once or later; with null when there is no such picture.</param>
    /// <param name="onShown">Gets the answer, unless a later request or the end of the screen came first.</param>
    public void Load(Action<Action<Picture?>> load, Action<Picture?>? onShown = null)
    {
        var request = ++requests;
        image.SetPicture(null);
        waiting ??= image.Node.Hourglass(Middle(), 120);
        load(picture =>
        {
            if (IsDestroyed || request != requests)
                return;
            waiting?.Destroy();
            waiting = null;
            image.SetPicture(picture);
            image.Color = image.Color.WithAlpha(0);
            image.FadeTo(1, 0.2);
            onShown?.Invoke(picture);
        });
    }
}
