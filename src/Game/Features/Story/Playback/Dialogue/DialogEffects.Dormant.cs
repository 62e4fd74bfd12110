/*
 * Shows, glides and hides the star picture that the constructor builds hidden on the scenery; a
 * move by itself does not switch it on.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <content>What the game does not call.</content>
public sealed partial class DialogEffects
{
    public void ShowMapMarker(Vector2 position) => (mapMarker.Position, mapMarker.ActiveSelf) = (position, true);

    public void MoveMapMarker(Vector2 target, double seconds) => mapMarker.MoveTo(target, seconds).Ease(Ease.InOutSine);

    public void HideMapMarker() => mapMarker.Hide();
}
