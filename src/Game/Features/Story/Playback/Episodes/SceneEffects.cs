/*
 * Carries a scene's opening effects as plain data; whatever the file leaves out stays false, zero
 * or null.
 */
namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>What happens as a scene opens.</summary>
public sealed record SceneEffects
{
    public bool screenShake;
    public float shakeDuration;
    public float shakeIntensity;
    public bool flash;
    public bool thunder;
    public string? ambientSound;
    public string? musicTrack;
    public float vignette;
}
